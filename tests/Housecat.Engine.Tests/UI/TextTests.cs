/*
 * Checks how marked-up text becomes styled characters, how a layout breaks text into lines, and
 * how fonts supply glyphs and their images. Parse runs the tag reader on its own, with a base size
 * of 100 and tags switched on. The other tests work on one shared font whose warnings collect in a
 * list, which they read once the glyphs have been fetched. xUnit builds a new instance for each
 * test case, so warnings do not carry over from one case to the next.
 */
using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Maths;
using Housecat.Engine.UI.Text;

namespace Housecat.Engine.Tests.UI;

public sealed class TextTests : IDisposable
{
    private readonly List<string> _warnings = [];
    private readonly Font _font;

    public TextTests() => _font = new Font(Font.DefaultFamily, _warnings.Add);

    public void Dispose() => _font.Dispose();

    [Theory]
    [InlineData("<color=#FF0000>a</color><size=50%>b</size>", "ab")]
    [InlineData("1 < 2 <b> <size=big> <color=#XYZ>", "1 < 2 <b> <size=big> <color=#XYZ>")]
    [InlineData("</color></size>a\r\n😺<sup", "a\n😺<sup")]
    public void Tags_are_taken_out_and_anything_else_stays(string text, string shown) =>
        Assert.Equal(shown, string.Concat(Parse(text).Select(c => char.ConvertFromUtf32(c.CodePoint))));

    [Fact]
    public void Tags_nest_and_end()
    {
        // The o is asked for at 156 but comes out at 78, as the superscript halves it. Each
        // closing tag brings back what held before, so b is red at 100 again and c has no colour.
        var styled = Parse("<color=#FF0000>a<color=#0000FF><sup><size=156>o</size></sup></color>b</color>c");

        Assert.Equal([Colour.Red, Colour.Blue, Colour.Red, null], styled.Select(c => c.Colour));
        Assert.Equal([100f, 78, 100, 100], styled.Select(c => c.Size));
        Assert.Equal([false, true, false, false], styled.Select(c => c.Rise > 0));
    }

    /// <summary>
    /// A space yields no glyph, so "mm mmm" counts as 2 and 3. A word wider than the line is cut,
    /// with one glyph to a line even at width 0, and Chinese may break between two characters.
    /// </summary>
    [Theory]
    [InlineData("mmm mmm", "mmm mmm", new[] { 6 })]
    [InlineData("mm mmm", "mmmmm", new[] { 2, 3 })]
    [InlineData("mmmmm", "mm", new[] { 2, 2, 1 })]
    [InlineData("m\nmm", "mmmmm", new[] { 1, 2 })]
    [InlineData("mm", "", new[] { 1, 1 })]
    [InlineData("m 得分得分", "m 得分", new[] { 3, 2 })]
    public void Lines_break_between_words_where_they_can(string text, string asWideAs, int[] glyphsInLines)
    {
        var layout = new TextLayout(_font);
        // Measuring a sample in the same font keeps the cases free of real glyph widths. The next
        // Arrange must replace these glyphs, or they would be counted too.
        var width = layout.Arrange(asWideAs, 20, float.PositiveInfinity).X;

        layout.Arrange(text, 20, width);

        Assert.Equal(glyphsInLines, layout.Glyphs.ToArray().GroupBy(glyph => glyph.Pen.Y).Select(line => line.Count()));
    }

    [Fact]
    public void Chinese_comes_from_another_face()
    {
        var (latin, chinese) = (_font.GetGlyph('a'), _font.GetGlyph('猫'));

        Assert.Equal(Font.DefaultFamily, latin.Face.Typeface.FamilyName);
        Assert.NotSame(latin.Face, chinese.Face);
        Assert.NotEqual(0, chinese.Index);
        Assert.Empty(_warnings);
    }

    [Fact]
    public void What_the_game_writes_in_Chinese_needs_no_font() =>
        Assert.All("得分时间开关打", character => Assert.Equal(character, _font.GetGlyph(character).Drawn));

    [Fact]
    public void Every_glyph_has_ink_and_a_clear_margin()
    {
        var characters = Enumerable.Range('!', '~' - '!' + 1).Concat("é°×得分".Select(c => (int)c));

        Assert.All(
            characters,
            character =>
            {
                var image = GlyphImage.Draw(_font.GetGlyph(character))!;
                Assert.Contains(image.Texels, texel => texel > 140);
                // Checks the first and last texel of each row, so ink that touches the left or
                // right edge fails.
                Assert.All(image.Texels.Chunk(image.Width), row => Assert.True(row[0] < 16 && row[^1] < 16));
            }
        );
    }

    [Fact]
    public void A_missing_font_is_named_and_text_still_has_ink_and_fits()
    {
        const string Text = "Hop on the kitchen chair, and swipe 3 plates off the table.";
        using var font = new Font("Nonesuch", _warnings.Add);

        Assert.Contains("Nonesuch", Assert.Single(_warnings));
        Assert.Contains(GlyphImage.Draw(font.GetGlyph('a'))!.Texels, texel => texel > 128);
        Assert.True(WidthIn(font) < WidthIn(_font) * 1.03f);

        static float WidthIn(Font font) => new TextLayout(font).Arrange(Text, 20, float.PositiveInfinity).X;
    }

    [Fact]
    public void The_first_family_that_is_installed_stands_in() =>
        Assert.Equal(Font.DefaultFamily, Typefaces.Bold(["Nonesuch", Font.DefaultFamily, "DejaVu Sans"]).FamilyName);

    private static List<StyledCharacter> Parse(string text)
    {
        var characters = new List<StyledCharacter>();
        new RichText().Parse(text, 100, readsTags: true, characters);
        return characters;
    }
}
