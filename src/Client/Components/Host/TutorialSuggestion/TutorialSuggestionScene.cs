namespace Components.TutorialSuggestion;

/// <summary>The host greets a new player and offers him a first lesson.</summary>
[Scene(SceneNames.TutorialSuggestion)]
public sealed class TutorialSuggestionScene : ScreenScene
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        var mascot = page.Child("Mascot").Fasten(Anchors.Bottom, 0, 895, 1100, 1042);
        mascot.Child("Shadow").Fasten(Anchors.Bottom, 0, 68, 660, 78).Panel(Plates.GroundShadow);
        var figure = mascot.Child("Figure").Fill().Add(new Puppet { File = Figures.Mascot.File, Rate = Puppet.QuietRate });
        var message = page.Child("Message").Fasten(Anchors.Bottom, 0, 1270, 900, 330);
        message.Pivot = new Vector2(0.5f, 0);
        message.Bubble(Letters.Heading.Sized(52), beak: 0.5f).Term(Captions.Suggestion.Text);

        var buttons = page.Child("Buttons").Fasten(Anchors.Bottom, 0, 230, 800, 300);
        var start = buttons.Child("Start").Place(0, 0, 800, 160).PrimaryButton(Captions.Suggestion.Start, 76).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        var skip = buttons.Child("Skip").Place(190, 194, 420, 92).PushButton(Ramp.Purple, Captions.Suggestion.Skip, 40).Sounding();

        var view = new TutorialSuggestionView
        {
            Mascot = mascot,
            Figure = figure,
            Message = message,
            ButtonCanvasGroups = buttons.Add<Group>(),
            StartButton = start,
            SkipButton = skip,
        };
        return new TutorialSuggestionInstaller(view);
    }
}
