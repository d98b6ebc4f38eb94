using Components.Events;
using Components.Events.Combomania;
using GameLogic;

namespace Game.Combomania;

/// <summary>At the end of each of his turns the player sees what it has brought him in the event.</summary>
public sealed class CombomaniaGameWidgetPresenter(GameModel model, CombomaniaSharedModel shared, SceneSkinLoader<CombomaniaGameCounterView> widget) : DisposablePresenter, IInitialize
{
    private const double Patience = 60;

    private readonly CancellationTokenSource _life = new();
    private int _lastShownPoints;

    public void Initialize()
    {
        disposables.Add(shared.SkinAsset.Subscribe(Load));
        disposables.Add(model.StateReactive.Subscribe(state =>
        {
            if (state == GameModelState.EndGame)
                _lastShownPoints = 0;
            else if (state == GameModelState.EndRound && model.IsLocalPlayerActive())
                ShowPointsIfNeeded();
        }));
    }

    public override void Dispose()
    {
        _life.Cancel();
        base.Dispose();
    }

    private void Load(string skin)
    {
        if (skin.Length > 0)
            widget.LoadScene($"combomania/{skin}_game_widget", Patience, _life.Token).Detach();
        else
            widget.Dispose();
    }

    private void ShowPointsIfNeeded()
    {
        var points = shared.EarnedPoints.Value;
        if (points > _lastShownPoints)
            widget.Loaded?.AnimateCounter(_lastShownPoints, points - _lastShownPoints);
        _lastShownPoints = points;
    }
}
