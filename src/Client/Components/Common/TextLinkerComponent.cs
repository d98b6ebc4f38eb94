/*
 * A click looks up the link under the pointer in the node's label and opens the terms or policy
 * page from the client options by its id; other ids do nothing.
 */
namespace Components.Common;

/// <summary>Opens the legal pages from links in the label on the same node.</summary>
public sealed class TextLinkerComponent : Component, IClick
{
    public const string TosID = "tos";
    public const string PpID = "pp";

    private App _app = null!;
    private ClientOptions _options = null!;

    bool IClick.Repeats => false;

    [Inject]
    public void Construct(App app, ClientOptions options) => (_app, _options) = (app, options);

    public void OpenExternalLink(string linkId)
    {
        if (linkId == TosID)
            _app.Open(_options.TermsPage);
        else if (linkId == PpID)
            _app.Open(_options.PolicyPage);
    }

    protected override void Joined() => Node.Hit = true;

    protected override void Wake() => Node.Get<Label>()?.LinkColour = Ink.Link;

    void IClick.Clicked(Pointer pointer)
    {
        // A click beside a link gives no id and ends here. The label is required now, while Wake
        // tolerates its absence.
        if (Node.Need<Label>().LinkAt(pointer.World) is { Length: > 0 } link)
            OpenExternalLink(link);
    }
}
