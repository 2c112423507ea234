// Every worker shares the machine with whole back ends and whatever else runs there, so what a test waits for may take many
// seconds. The limit only ends what never comes.
require('@testing-library/react-native/pure').configure({ asyncUtilTimeout: 60_000 });
