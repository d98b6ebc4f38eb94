using System.Text.Json.Serialization;

namespace Components.SocialManagement;

/// <summary>The account with which the player logs in, kept between runs. A guest has only the type.</summary>
public sealed class UserInfo
{
    public string AccId { get; set; } = "";
    public string Name { get; set; } = "";
    public string AvatarUrl { get; set; } = "";

    /// <summary>A value of <see cref="AuthType"/>.</summary>
    public int AccType { get; set; }

    [JsonIgnore]
    public bool IsGuest => AccType == (int)AuthType.Custom;

    /// <summary>Where invitations reach this player; empty where no push service knows him.</summary>
    public string GetPushServiceId() => GameLoop.Current.Prefs.Text(PersistentStorageKeys.PushService_UserId);

    /// <summary>What is kept; a guest where nothing is or where it can't be read.</summary>
    public static UserInfo Load(IRepository repository) =>
        repository.TryGet<UserInfo>(PersistentStorageKeys.User_Info, out var stored) && stored != null ? stored : new UserInfo();

    public void Save(IRepository repository) => repository.Set(PersistentStorageKeys.User_Info, this);

    public void BecomeGuest() => Become("", "", "", AuthType.Custom);

    public void Become(string accId, string name, string avatarUrl, AuthType accType) =>
        (AccId, Name, AvatarUrl, AccType) = (accId, name, avatarUrl, (int)accType);
}
