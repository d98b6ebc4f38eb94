using Protocol.Web;

namespace Components.SocialManagement;

/// <summary>
/// No real service can be reached from here. In its place a small sheet says so and offers the test account that the
/// server keeps for this device; whoever closes the sheet has not signed in.
/// </summary>
public sealed class TestAccountAdapter(AuthType authType, SignInSheet sheet, WebBackEnd web) : ISocialAdapter
{
    private const double Patience = 15;
    private const double FriendsPatience = 3;

    private bool _isSigningIn;

    public event Action<string, string, string, AuthType>? OnGotUserInfo;
    public event Action? OnGetUserInfoFailed;
    public event Action? OnCalledOff;
    public event Action<string[]>? OnGotUserFriends;

    public AuthType AuthType => authType;

    public void Login()
    {
        if (!_isSigningIn)
            SignIn().Detach();
    }

    /// <summary>There is no session: the next sign-in asks again.</summary>
    public void Logout()
    {
    }

    public void GetUserFriends() => FetchFriends().Detach();

    public void ShareWithFriends(string contentURL, string contentMessage) => Debug.Log("A test account has nowhere to share anything");

    private async Task SignIn()
    {
        _isSigningIn = true;
        var (isWanted, accountId) = (false, default(string));
        try
        {
            isWanted = await sheet.Ask(authType);
            if (isWanted)
                accountId = await FetchAccount();
        }
        finally
        {
            _isSigningIn = false;
        }
        if (!isWanted)
            OnCalledOff?.Invoke();
        else if (accountId == null)
            OnGetUserInfoFailed?.Invoke();
        else
            OnGotUserInfo?.Invoke(accountId, "", "", authType);
    }

    /// <summary>Where there is no answer he has none there.</summary>
    private async Task FetchFriends()
    {
        var answer = await web.Post(WebPaths.Friends, Request(), FriendsPatience, CancellationToken.None);
        OnGotUserFriends?.Invoke([.. answer?.Read<TestAccountFriends>()?.Ids ?? []]);
    }

    private async Task<string?> FetchAccount() =>
        (await web.Post(WebPaths.SignIn, Request(), Patience, CancellationToken.None))?.Read<TestAccount>()?.Id;

    private TestAccountRequest Request() => new(ClientInfo.GetUserId(), (int)authType);
}
