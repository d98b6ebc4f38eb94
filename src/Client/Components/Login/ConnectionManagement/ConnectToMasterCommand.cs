using Components.SocialManagement;
using Protocol.Messages;
using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>Connects to the server and logs in. Whether that succeeds shows in the connection's state.</summary>
public sealed class ConnectToMasterCommand(RealtimeClient client, ClientOptions options, App app, UserInfo userInfo) : RunnableCommand
{
    private const string ApplicationId = "";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var userId = ClientInfo.GetUserId();
        var credentials = new Credentials(userId);
        credentials.Add(LoginParameters.UserId, userId);
        credentials.Add(LoginParameters.Version, string.Join('.', app.Version.Split('.').Take(3)));
        credentials.Add(LoginParameters.Platform, ClientInfo.GetPlatformString());
        credentials.Add(LoginParameters.Name, userInfo.Name);
        credentials.Add(LoginParameters.AccountType, userInfo.AccType.ToString());
        credentials.Add(LoginParameters.AccountId, userInfo.AccId);
        credentials.Add(LoginParameters.Avatar, userInfo.AvatarUrl);
        credentials.Add(LoginParameters.PushId, userInfo.GetPushServiceId());

        client.Connect(options.Host, options.Port(), ApplicationId, credentials);
        return ExecutionResult.Success;
    }
}
