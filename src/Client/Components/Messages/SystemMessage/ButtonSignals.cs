using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

// A press carries what the message said at that moment: the next message may be here before the press is handled.

public sealed record PressBackButtonSignal(Type systemMessageType, Action? Callback);

public sealed record PressGreenButtonSignal(Type systemMessageType, Action? Callback);

public sealed record PressOrangeButtonSignal(Type systemMessageType, Action? Callback);
