namespace Components.Events;

/// <summary>Shows how an event works: in a popup of three steps, when the player asks for it, and by itself at his first visit.</summary>
public sealed class EventInfo<TPopup>(string scene, string shownKey, EnsureSceneIsLoadedAndReadyCommand ensureLoaded, IResourceProvider<TPopup> popup, Prefs prefs)
    where TPopup : IActionCommandAsync
{
    public Task ShowOnce(CancellationToken token) => prefs.Int(shownKey) == 1 ? Task.CompletedTask : Show(token);

    public async Task Show(CancellationToken token)
    {
        prefs.Set(shownKey, 1);
        await ensureLoaded.Execute(scene, token);
        await popup.Get().Execute(token);
    }
}

public enum EventInfoAction { Close }

public sealed class EventInfoActionSource : ScopedCompletionSource<EventInfoAction>;

public abstract class EventInfoSequence : PopupSequence<EventInfoAction>;

/// <summary>The popup itself. An event says what stands in it, and gives its sequence a shared name.</summary>
/// <param name="steps">Picture and text of each of the three.</param>
public abstract class EventInfoScene<TShared, TSequence>(Ramp ramp, string title, params (string Picture, string Text)[] steps) : PopupScene(912, 1250)
    where TSequence : EventInfoSequence, TShared
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -10, 708, 132).Ribbon(ramp, title, 64);
        popup.Child("HowItWorks").Place(60, 88, 792, 64).Term(Captions.Events.HowItWorks, Letters.Word.Sized(44));
        foreach (var (index, (picture, text)) in steps.Index())
        {
            var step = popup.Child($"Step{index + 1}").Place(40, 166 + index * 286, 832, 264);
            step.Panel(Plates.Tile);
            var window = step.Child("Window").Place(20, 20, 224, 224);
            window.Panel(Plates.Window);
            window.Child("Picture").Centre(168, 168).Picture(picture);
            step.Child("Text").Place(270, 16, 536, 232).Term(text, Letters.Body.Sized(40), Fit.Wrap).Align = Align.Left;
        }
        return new EventInfoInstaller<TShared, TSequence>(popup.Child("GotIt").Place(40, 1040, 832, 160).PushButton(Ramp.Green, Captions.Events.GotIt, 64).Sounding().ByEnter());
    }
}

public sealed class EventInfoInstaller<TShared, TSequence>(PushButton close) : Installer
    where TSequence : EventInfoSequence, TShared
{
    public override void Install(Bindings bind)
    {
        bind.Instance(close);
        bind.Single<EventInfoPresenter>().AsInterfaces();
        bind.Popup<TShared, TSequence, EventInfoActionSource, EventInfoAction>(closed: EventInfoAction.Close);
    }
}

public sealed class EventInfoPresenter(PushButton close, EventInfoActionSource actions) : IInitialize
{
    public void Initialize() => close.Clicked += () => actions.TrySetResult(EventInfoAction.Close);
}
