namespace Components.LoginScreen;

/// <summary>The face of the first button: who is known here goes on as he is, anybody else begins as a guest.</summary>
public sealed class KnownGuestView
{
    private const float PictureSize = 118;
    private const float Gap = 22;

    private readonly Label _caption;
    private readonly Node _known;
    private readonly AvatarFrame _avatar;
    private readonly Label _name;

    public KnownGuestView(PushButton button)
    {
        _caption = button.Label;
        _known = button.Face.Child("Known").Fill(0, 0, 0, 8);
        _known.Add(new Line { Gap = Gap, Align = Align.Middle });
        _avatar = _known.Child("Avatar").Centre(PictureSize, PictureSize).Add<AvatarFrame>();
        var words = _known.Child("Words").Centre(0, 0);
        words.Add(new Line { IsColumn = true, FitsContent = true });
        Word(words.Child("GoOn"), 36, 44).Term(Captions.Login.GoOn);
        _name = Word(words.Child("Name"), 54, 64);
        _known.Active = false;

        Label Word(Node node, float size, float height)
        {
            var label = node.Centre(0, height).Label("", Ramp.Green.Text(size));
            (label.FitsContent, label.MaxWidth) = (true, button.Node.Size.X - PictureSize - 3 * Gap - 40);
            return label;
        }
    }

    public void Show(KnownGuest? guest)
    {
        (_known.Active, _caption.Node.Active) = (guest != null, guest == null);
        if (guest == null)
            return;
        _name.Plain = guest.Name;
        _avatar.Picture.Sprite = GameLoop.Current.Pictures[guest.Picture];
    }
}
