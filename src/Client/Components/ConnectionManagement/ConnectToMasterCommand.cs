/*
 * Collects the user id, version, platform and account data into credentials and passes them to the
 * client with the host and port from the options. Success is returned as soon as Connect returns,
 * so it doesn't tell that the login went through.
 */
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
        credentials.Add("uid", userId);
        credentials.Add("version", string.Join('.', app.Version.Split('.').Take(3)));
        credentials.Add("platform", ClientInfo.GetPlatformString());
        credentials.Add("username", userInfo.Name);
        credentials.Add("acc_type", userInfo.AccType.ToString());
        credentials.Add("acc_id", userInfo.AccId);
        credentials.Add("avatar", userInfo.AvatarUrl);
        credentials.Add("one_signal", userInfo.GetPushServiceId());

        client.Connect(options.Host, options.Port, ApplicationId, credentials);
        return ExecutionResult.Success;
    }
}
