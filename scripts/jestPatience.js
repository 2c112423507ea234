// Eight workers share the machine with whole back ends, so what a test waits for may take seconds.
require('@testing-library/react-native/pure').configure({ asyncUtilTimeout: 10_000 });
