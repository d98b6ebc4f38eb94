using Components.GameServices;
using Protocol.Lobby;

namespace Components.Lobby;

public sealed class AccountInfo(IPlayerGlobalData player) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        player.Username = info.Name;
        player.ChipsBalance = info.Chips;
        player.PowerDiceBalance = info.PowerDice;
        player.GoldBalance = info.Gold;
        player.AvatarUrl = info.Avatar;
        (player.Level, player.ExpOnLevel, player.ExpToNextLevel) = info.Level;
        player.MembershipTimeLeft = info.MembershipTimeLeft;
        player.AccType = info.AccountType;
        player.PlayerId = info.PlayerId;
        (player.VIPLevel, player.VIPPointsOnLevel, player.VIPPointsToNextLevel) = info.VipLevel;
        player.LastGameIsLost = info.LastGameIsLost;
        player.SkipVIPChestAvailable = info.CanSkipFreeChestWait;
        player.TimeToNextFreePowerDice = info.TimeToFreePowerDie;
        player.TimeToNextTournament = info.TimeToTournament;
        player.ShowInterstitialAd = info.ShowsAdvertsBetweenMatches;
    }
}

/// <summary>Has his own face at hand before a screen wants it. Most ask for it only once, and that may be over a silent line.</summary>
public sealed class OwnFace(IAvatarLoader avatars) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => avatars.Load(info.Avatar, _ => { }, savePersistently: false, BuiltInAvatar.Round);
}

public sealed class SkinsInfo(LocalPlayerRemoteCupProvider cup, LocalPlayerRemoteDiceProvider dice) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => (cup.AssetName, dice.AssetName) = (info.Skins.Cup, info.Skins.Dice);
}

public sealed class InvitationRewardInfo(IInvitationReward reward) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) =>
        (reward.RewardType, reward.Value) = info.InvitationReward is { } gift ? (gift.Type, gift.Value) : default;
}

public sealed class NewThingsInfo(BadgesInfo badges) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => (badges.CollectionBadge.Value, badges.FriendshipBadge.Value) = (info.Badges.Collection, info.Badges.Friends);
}
