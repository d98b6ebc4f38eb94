// Stands in until the protocol's own table type is merged.
global using Table = System.Collections.Generic.Dictionary<object, object?>;
