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
        disposables.Add(settings.MusicReactive.Subscribe(on => view.Music.SwitcherState = on));
        disposables.Add(settings.SoundsReactive.Subscribe(on => view.Sounds.SwitcherState = on));
        disposables.Add(view.Music.SwitcherStateReactive.Subscribe(on => settings.MusicOn = on));
        disposables.Add(view.Sounds.SwitcherStateReactive.Subscribe(on => settings.SoundsOn = on));
    }
}
