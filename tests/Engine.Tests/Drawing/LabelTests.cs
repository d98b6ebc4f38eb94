using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class LabelTests : IDisposable
{
    private static readonly TextStyle _style = new(40, Weight.ExtraBold, Colour.White);

    private readonly Screen _screen = new();

    public void Dispose() => _screen.Dispose();

    private Label Add(string text, float width = 600, float height = 100, Fit fit = Fit.Line) =>
        _screen.Add(100, 100, width, height, node => node.Label(text, _style, fit)).Need<Label>();

    private T Ask<T>(Func<T> question) => _screen.Loop.Run(question);

    /// <summary>Narrower letters, then smaller ones, then an ellipsis; and never wider than the room.</summary>
    [Theory]
    [InlineData(1.01f, 1, false)]
    [InlineData(0.92f, 1, false)]
    [InlineData(0.82f, 1, false)]
    [InlineData(0.65f, 0.8f, false)]
    [InlineData(0.3f, 0.7f, true)]
    public void A_line_fits_its_room(float share, float letters, bool isCut)
    {
        var full = Ask(() => Add("Подтвердить покупку", 5000).TextSize);
        var label = Add("Подтвердить покупку", full.X * share);
        Assert.InRange(Ask(() => label.TextSize.X), 0, full.X * share + 0.1f);
        Assert.Equal(letters, Ask(() => label.Shrunk), 0.09f);
        Assert.Equal(isCut, Ask(() => label.IsCut));
    }

    [Fact]
    public void Running_text_breaks_between_words_and_keeps_to_its_rectangle()
    {
        const string text = "The first one to reach the goal wins the whole prize of this table.";
        var one = Ask(() => Add(text, 5000).TextSize);
        var label = Add(text, 400, 400, Fit.Wrap);
        var size = Ask(() => label.TextSize);
        Assert.InRange(size.X, 200, 400.1f);
        Assert.Equal(MathF.Ceiling(one.X / 380), size.Y / one.Y, 1.01f);
        Assert.Equal(1, Ask(() => label.Shrunk));
        Assert.False(Ask(() => label.IsCut));

        // Less room: smaller letters, and at last fewer words.
        label.Node.Size = new Vector2(400, 130);
        Assert.InRange(Ask(() => label.Shrunk), 0.7f, 0.99f);
        label.Node.Size = new Vector2(200, 60);
        Assert.True(Ask(() => label.IsCut));
        Assert.InRange(Ask(() => label.TextSize.Y), 10, 80);

        // A word of one letter never ends a line.
        label.Node.Size = new Vector2(5000, 400);
        label.Text = "Královna v";
        var room = Ask(() => label.TextSize.X);
        label.Text = "Královna v lese";
        label.Node.Size = new Vector2(room + 1, 400);
        Assert.InRange(Ask(() => label.TextSize.X), 0, room - 5);

        // Two sentences part where the first one ends, though other lines would be more alike.
        label.Node.Size = new Vector2(5000, 400);
        label.Text = "Here your points add up.";
        var sentence = Ask(() => label.TextSize.X);
        label.Text = "Here your points add up. You have ten turns.";
        label.Node.Size = new Vector2(sentence * 1.3f, 400);
        Assert.Equal(sentence, Ask(() => label.TextSize.X), 1f);

        // The last word doesn't stand alone because of that.
        label.Node.Size = new Vector2(5000, 400);
        label.Text = "Посмотрим, что внутри.";
        sentence = Ask(() => label.TextSize.X);
        label.Text = "Готово! Посмотрим, что внутри.";
        label.Node.Size = new Vector2(sentence * 1.1f, 400);
        Assert.Equal(sentence, Ask(() => label.TextSize.X), 1f);

        // Somebody else's text may begin with a space.
        label.Text = $" {label.Text}";
        Assert.InRange(Ask(() => label.TextSize.X), sentence, sentence * 1.1f);

        // A word longer than the line doesn't run out of it.
        label.Text = "Donaudampfschifffahrtsgesellschaftskapitän";
        label.Node.Size = new Vector2(300, 400);
        Assert.InRange(Ask(() => label.TextSize.X), 100, 300.1f);
    }

    /// <summary>The second text is what the first one must look like, without any tag.</summary>
    [Theory]
    [InlineData("<color=#FF0000>ab</color>c", "abc")]
    [InlineData("<#ff0000>abc", "abc")]
    [InlineData("a<COLOR=#FF0000>b</COLOR>c", "abc")]
    [InlineData("a<link=tos>b</link>c", "abc")]
    [InlineData("<b>abc</b>", null)]
    [InlineData("a < b > c", null)]
    [InlineData("<color=red>abc</color>", "<color=red>abc")]
    [InlineData("<size=>abc", null)]
    [InlineData("<#zzz>abc", null)]
    [InlineData("a<", null)]
    public void Tags_take_no_room_and_anything_else_is_shown(string text, string? looksLike)
    {
        var label = Add(text, 3000);
        var plain = Add("", 3000);
        plain.Plain = looksLike ?? text;
        Assert.Equal(Ask(() => plain.TextSize.X), Ask(() => label.TextSize.X), 0.5f);
        // Whatever players write has no tags at all.
        label.Plain = text;
        plain.Plain = text.Replace('<', '(').Replace('>', ')');
        Assert.InRange(Ask(() => label.TextSize.X), Ask(() => plain.TextSize.X) * 0.9f, 3000);
    }

    [Fact]
    public void Sizes_and_fixed_room_hold_until_their_tag_ends()
    {
        var large = Ask(() => Add("ab<size=80>cd</size>ef", 3000).TextSize);
        var (ends, middle) = (Ask(() => Add("abef", 3000).TextSize), Ask(() => Add("cd", 3000).TextSize));
        Assert.Equal(ends.X + 2 * middle.X, large.X, 4f);
        Assert.Equal(2 * ends.Y, large.Y, 0.5f);

        Assert.Equal(4 * 31, Ask(() => Add("<mspace=31>1:i8</mspace>", 3000).TextSize.X), 0.01f);
        Assert.Equal(4 * 0.5f * 40, Ask(() => Add("<mspace=0.5em>1:i8", 3000).TextSize.X), 0.01f);

        var number = Add("", 3000);
        number.FixedDigits = true;
        number.Number("{0:00}", 7);
        Assert.Equal("07", number.Text);
        var width = Ask(() => number.TextSize.X);
        number.Number(16_777_217);
        Assert.Equal("16777217", number.Text);
        Assert.Equal(4 * width, Ask(() => number.TextSize.X), 0.01f);
    }

    [Fact]
    public void A_link_is_found_where_it_is_shown()
    {
        var label = Add("See the <link=tos>terms</link> and <link=pp>privacy</link>.", 700);
        _screen.Draw();
        Assert.True(label.Node.Hit);
        var found = new List<string?>();
        for (var x = 0; x < 1080; x += 2)
            if (Ask(() => label.LinkAt(_screen.Game.View.ToWorld(new Vector2(x, 150)))) is var id && (found.Count == 0 || found[^1] != id))
                found.Add(id);
        Assert.Equal([null, "tos", null, "pp", null], found);
        Assert.Null(Ask(() => label.LinkAt(_screen.Game.View.ToWorld(new Vector2(540, 20)))));
    }

    [Fact]
    public void Letters_wear_their_colours()
    {
        var label = Add("HHHH<#00FF00>HHHH", 900);
        label.Colour = new Colour(255, 0, 0);
        _screen.Draw();
        var colours = Enumerable.Range(100, 900).Select(x => _screen[x, 150]).Where(c => c.Red + c.Green + c.Blue > 200).ToList();
        Assert.Contains(colours, c => c.Red > 200 && c.Green < 50);
        Assert.Contains(colours, c => c.Green > 200 && c.Red < 50);
    }

    [Fact]
    public void Signs_that_letters_lack_are_pictures()
    {
        _screen.Game.Fonts.Sign('₽', new Shape().Fill(new Colour(0, 0, 250)));
        var label = Add("99₽", 900);
        _screen.Draw();
        var blue = Enumerable.Range(100, 900).Where(x => _screen[x, 150] is { Blue: > 200, Red: < 50 }).ToList();
        // As high as a capital letter, behind the digits.
        Assert.InRange(blue.Count, 24, 32);
        Assert.InRange(blue[0], 555, 600);
        Assert.InRange(Ask(() => label.TextSize.X), 60, 110);
    }

    [Fact]
    public void A_node_follows_its_text()
    {
        var label = Add("1");
        _screen.Loop.Run(() => label.FitsContent = true);
        var one = label.Node.Size;
        Ask(() => { label.Number(1234); return 0; });
        Assert.InRange(label.Node.Size.X, one.X * 3, one.X * 5);
        Assert.Equal(one.Y, label.Node.Size.Y, 0.01f);
    }
}
