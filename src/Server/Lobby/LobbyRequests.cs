using System.Reflection;
using Server.Lobby.Requests;

namespace Server.Lobby;

/// <summary>
/// Finds the class of every request and makes it. What a constructor asks for is one of the services given here, or is
/// made in the same way, once for all.
/// </summary>
internal sealed class LobbyRequests(params IEnumerable<object> services)
{
    private readonly List<object> _services = [.. services];

    public ILobbyRequest[] Make() =>
    [
        .. typeof(ILobbyRequest).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(ILobbyRequest)))
            .Select(type => (ILobbyRequest)Get(type)),
    ];

    private object Get(Type type)
    {
        if (_services.Find(type.IsInstanceOfType) is { } known)
            return known;
        if (type.GetConstructors() is not [var constructor])
            throw new InvalidOperationException($"A request of the lobby needs {type}, which is no service that GameServer hands over.");

        var arguments = constructor.GetParameters().Select(parameter => Get(parameter.ParameterType)).ToArray();
        var made = constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
        _services.Add(made);
        return made;
    }
}
