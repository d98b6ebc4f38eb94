using GameLogic;

namespace GameUI;

/// <summary>The switches at the table are those of the whole game.</summary>
public sealed class GameSettingsPresenter(ApplicationSettings settings, GameSettingsView view, Signals signalBus) : DisposablePresenter(signalBus), IInitialize
{
    public void Initialize()
    {
        signalBus!.On<CloseSettings>(_ => view.DragController.Hide());
        // Dice would fall behind them.
        signalBus.On<RandomRollSignal>(_ => view.DragController.Hide());
        disposables.Add(view.Music.Joins(settings.MusicReactive, on => settings.MusicOn = on));
        disposables.Add(view.Sounds.Joins(settings.SoundsReactive, on => settings.SoundsOn = on));
    }
}
