/*
 * Runs the label tweens on one label of the login scene and checks the text along the way and at
 * the end. Each test starts a tween inside the client's Run and then lets a little more than its
 * duration pass, since the call alone writes nothing yet.
 */
using static Components.Common.TextAndEffectTweens;

namespace Client.Tests.Components.Common;

public sealed class TextAndEffectTweensTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Label _label;

    public TextAndEffectTweensTests() => _label = _client.Game.Run(() =>
        _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Child("Text").Label("before", Letters.Body));

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_number_runs_to_its_exact_end_however_large()
    {
        // 16,777,217 is the first whole number a float can't hold; carried through one, the count
        // would end at 16777216.
        _client.Run(() => _label.DoChangeTextValue(16_777_216, 16_777_217, 0.5f));
        Assert.Equal("before", _label.Text);
        _client.Passes(0.6);
        Assert.Equal("16777217", _label.Text);

        _client.Run(() => _label.DoChangeTextValue(10UL, ulong.MaxValue, 0.1f));
        _client.Passes(0.2);
        Assert.Equal("18446744073709551615", _label.Text);
    }

    [Fact]
    public void A_number_is_written_in_the_format_given()
    {
        var seen = new HashSet<string>();
        // A set, because steps may repeat a text; what counts is that no number is left out on the
        // way down.
        _client.Run(() => _label.DoChangeTextValue("x {0}", 3, 0, 0.5f).Ease(Ease.Linear).Stepped(() => seen.Add(_label.Text)));
        _client.Passes(0.6);
        Assert.Equal(["x 3", "x 2", "x 1", "x 0"], seen);

        _client.Run(() => _label.DoChangeTextValue(0, 7, 0.1f, "000", null));
        _client.Passes(0.2);
        Assert.Equal("007", _label.Text);
    }

    /// <summary>
    /// The text has ten characters, the space included, so 0.1 seconds by letter and 1 second in
    /// total are the same length.
    /// </summary>
    [Theory]
    [InlineData(TextTypeDurationVariant.ByLetter, 0.1f, 1)]
    [InlineData(TextTypeDurationVariant.Total, 1, 1)]
    public void A_message_is_written_letter_by_letter(TextTypeDurationVariant variant, float duration, double expected)
    {
        var ended = 0.0;
        var began = _client.Clock.Now;
        _client.Run(() => _label.DoTypeText("ten letter", duration, variant).Ease(Ease.Linear).Ended(() => ended = _client.Clock.Now));

        _client.Passes(0.5);
        Assert.StartsWith("ten l", _label.Text);
        Assert.NotEqual("ten letter", _label.Text);
        _client.Passes(0.6);
        Assert.Equal("ten letter", _label.Text);
        Assert.Equal(expected, ended - began, 0.05);
    }
}
