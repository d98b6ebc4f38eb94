namespace Components.GameOver;

/// <summary>
/// Joins a result to its screen. The result is shown part by part; a tap, or the back key, ends the part that is being
/// shown, and the buttons come last.
/// </summary>
public abstract class ResultPresenter(GameOverButtons buttons, Button touch, Input input, Signals signals) : DisposablePresenter, IInitialize
{
    protected GameOverButtons Buttons => buttons;
    protected Signals Signals => signals;

    /// <summary>A result was read, and its show has begun.</summary>
    public abstract bool IsAnimating { get; }

    public void Initialize()
    {
        Bind();
        buttons.Back.Clicked += signals.Fire<BackSignal>;
        buttons.NewGameButton.Clicked += signals.Fire<PlayAgainSignal>;
        touch.Clicked += HurryUp;
        Reset();
    }

    /// <summary>What the player is told where there is no result to show.</summary>
    public virtual SystemMessageConfigurationSignal WordWithoutResult => SystemMessageConfigurationSignal.Warning;

    /// <summary>Nothing is shown any more; the next result finds an empty screen.</summary>
    public virtual void Reset() => buttons.Hide();

    /// <summary>Where no result can be shown the player must not be held.</summary>
    public void ShowButtonsOnly() => buttons.Show();

    /// <summary>The back key leaves, as soon as the buttons do; before, it is one more tap. What lies above hears it instead.</summary>
    public void PressBackKey(HardwareBackPressSignal press)
    {
        var leave = buttons.ContinueButton.Node.Active ? buttons.ContinueButton : buttons.Back;
        var canLeave = input.CanReach(leave.Node);
        if (!canLeave && !input.CanReach(touch.Node))
            return;
        press.DidHandle = true;
        if (canLeave)
            leave.Button.Press();
        else
            HurryUp();
    }

    protected abstract void Bind();

    /// <summary>Keeps a player's name and picture as he has them now.</summary>
    protected void Follow(IReactiveIntermediatePlayerInfo player, GameOverAvatar avatar, IAvatarLoader loader, bool savePersistently = true)
    {
        disposables.Add(player.Name.Subscribe(name => avatar.PlayerName.Plain = name ?? ""));
        disposables.Add(player.AvatarUrl.Subscribe(url => loader.Load(url, avatar.Avatar, savePersistently, BuiltInAvatar.Round)));
    }

    /// <summary>Ends the part that is being shown. Ask the last part first, or one tap ends what it has only just begun.</summary>
    protected virtual void HurryUp() => buttons.HurryUp();
}
