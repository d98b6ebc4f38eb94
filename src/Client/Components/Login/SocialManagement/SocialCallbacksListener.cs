namespace Components.SocialManagement;

/// <summary>Turns what the services answer into signals.</summary>
public sealed class SocialCallbacksListener(IReadOnlyList<ISocialAdapter> adapters, Signals signalBus) : IInitialize
{
    public void Initialize()
    {
        foreach (var adapter in adapters)
        {
            adapter.OnGotUserInfo += (id, name, url, type) =>
                signalBus.Fire(new GotUserInfoSignal { id = id, name = name, url = url, accType = (int)type });
            adapter.OnGetUserInfoFailed += () => signalBus.Fire(new GetUserInfoFailedSignal { authType = (int)adapter.AuthType });
            adapter.OnCalledOff += () => signalBus.Fire(new GetUserInfoFailedSignal { authType = (int)adapter.AuthType, isCalledOff = true });
            adapter.OnGotUserFriends += friends => signalBus.Fire(new GotUserFriendsSignal { friends = friends });
        }
    }
}
