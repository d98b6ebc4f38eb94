using GameLogic;
using GameLogic.Settings;
using GameUI;

namespace Game.GameLogic.Commands.Client.ParallelGameChain;

/// <summary>Shows the local player what he can do about a lost roll, and accepts the loss for him when he doesn't choose in time.</summary>
public sealed class ParallelAutoConfirmDobrixCommand(
    GameScreen gameScreenView,
    GameModel model,
    GameRules rules,
    IDiceSpriteProvider looks,
    Signals signalBus,
    ApplicationState applicationState,
    Clock clock)
    : IActionCommandAsync
{
    private readonly TimeSpan _autoConfirmDuration = TimeSpan.FromSeconds(9);
    private readonly RandomRollSignal _acceptLoss = new();
    private CancellationTokenSource? _internalToken;

    public async Task Execute(CancellationToken token)
    {
        if (!model.IsLocalPlayerActive())
            return;
        using var ctx = Token.Link(token, Token.Renew(ref _internalToken));
        var popup = gameScreenView.DobrixButtonsPopup;
        try
        {
            popup.IsTimed = !applicationState.IsTutorialGame;
            popup.SetLoss([.. model.Dice.Select(die => looks[die.Value - 1])], model.LocalPlayer.Scoreboard.GetPenaltyOfLoss() * rules.PenaltyPointsAmount);
            if (!applicationState.IsTutorialGame)
                popup.GetAnimateTimeout().Done(ctx.Token).Detach();
            popup.GetShowButtons(true).Done(ctx.Token).Detach();
            await clock.Seconds(applicationState.IsTutorialGame ? double.PositiveInfinity : _autoConfirmDuration.TotalSeconds, ctx.Token);
            // He couldn't choose without a connection. When he is back the roll is still his, as long as his time lasts.
            if (model.GetLocalPlayer().IsConnected)
                signalBus.Fire(_acceptLoss);
        }
        finally
        {
            popup.GetShowButtons(false);
        }
    }

    /// <summary>Ends a wait that is on.</summary>
    public void ReinitializeToken() => Token.End(ref _internalToken);

    public void CancelCommand() => ReinitializeToken();
}
