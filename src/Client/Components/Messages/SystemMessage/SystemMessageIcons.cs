using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

/// <summary>The sign over each kind of message.</summary>
public sealed class SystemMessageIcons(Engine.Pictures pictures)
{
    /// <summary>Null for messages that show something else there.</summary>
    public Sprite? GetIcon(Type type) => NameOf(type) is { } name ? pictures[name] : null;

    private static string? NameOf(Type type) => type switch
    {
        Type.LeaveMatch or Type.Warning or Type.RemoveFriend or Type.ChallengeNotAccepted or Type.TournamentHasEnded
            or Type.LeaveBattlePassSeason or Type.AccountDeletion => Art.Messages.Warning,
        Type.InstantBuyGold or Type.BuyVipPoints => Art.Icons.Gold,
        Type.InstantBuyChips => Art.Icons.Chips,
        Type.ChipsAtHome => Art.Chests.Gift,
        Type.InstantBuyPowerDice => Art.Icons.PowerDie,
        Type.ForceUpdate => Art.Messages.Update,
        Type.NoInternetConnection => Art.Messages.NoConnection,
        Type.Congratulations => Art.Icons.Trophy,
        Type.UpdateLots => Art.Icons.Shop,
        Type.Invitation => Art.Friends.All,
        _ => null,
    };
}
