namespace Components.RateUs;

/// <summary>Asks how the player likes the game: three faces, and after a choice what he may do about it.</summary>
[Scene(SceneNames.Popup_RateUs)]
public sealed class RateUsPopupScene() : PopupScene(924, RateUsView.ClosedHeight)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 760, 112).Ribbon(Ramp.Coral, Captions.RateUs.Title, 56);
        var view = new RateUsView
        {
            LayoutElement = popup,
            DisappointedEmojiView = Face(popup, "Disappointed", -300, Art.Faces.Disappointed, Captions.RateUs.Bad),
            AverageEmojiView = Face(popup, "Average", 0, Art.Faces.Average, Captions.RateUs.Fine),
            ExcellentEmojiView = Face(popup, "Excellent", 300, Art.Faces.Excellent, Captions.RateUs.Great),
            CallToAction = popup.Child("CallToAction").Fasten(Anchors.Top, 0, -555, 760, 130).Label("", Letters.Body.Sized(42), Fit.Wrap),
            Button = popup.Child("Send").Fasten(Anchors.Top, 0, -730, 650, 134).PushButton(Ramp.Green, Captions.RateUs.Write, 52).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        };
        return new RateUsInstaller(view);
    }

    private static EmojiButtonView Face(Node popup, string name, float x, string picture, string caption)
    {
        popup.Child(name + "Caption").Fasten(Anchors.Top, x, -440, 290, 50).Term(caption, Letters.Word.Sized(32));
        return popup.Child(name).Fasten(Anchors.Top, x, -262, 286, 286).Add(new EmojiButtonView(picture));
    }
}
