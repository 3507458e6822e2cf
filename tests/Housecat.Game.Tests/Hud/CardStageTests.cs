/*
 * Checks which of several competing cards CardStage puts on show, by rank and by time. Each test
 * asks the stage for cards, runs the fixture's clock forward and compares the names then in
 * _shown. The cards write to that list themselves, adding their name in Appear and removing it in
 * Disappear, so a card left up too long turns up as an extra name after a comma.
 */
using Housecat.Game.Hud.Cards;

namespace Housecat.Game.Tests.Hud;

public sealed class CardStageTests : IDisposable
{
    private readonly FixtureGame _game = new();
    private readonly CardStage _stage;
    private readonly List<string> _shown = [];

    public CardStageTests() => _stage = _game.Spawn(new CardStage());

    public void Dispose() => _game.Dispose();

    [Fact]
    public void News_waits_for_other_news_and_makes_way_for_a_message_after_which_it_returns_unless_it_was_seen()
    {
        var (first, second, message) = (Add("first"), Add("second"), Add("message"));
        _stage.Ask(first, CardRank.News, readingTime: 3);
        _stage.Ask(second, CardRank.News, readingTime: 5);
        Assert.Equal("first", Shown(after: 1));

        _stage.Ask(message, CardRank.Message);
        Assert.Equal("message", Shown(after: 10));
        _stage.Dismiss(message);
        Assert.Equal("first", Shown(after: 1));
        // "first" has been back for one second, so 3.5 more take it past its reading time of 3 and
        // let "second" in.
        Assert.Equal("second", Shown(after: 3.5f));

        _stage.Ask(message, CardRank.Message);
        _stage.Dismiss(message);
        // "second" cannot have used up its 5 seconds, yet it stays away: once shown it counts as
        // seen, unlike "first", which the message cut short after one second.
        Assert.Equal("", Shown(after: 1));
    }

    [Fact]
    public void A_question_makes_way_for_anything_else_and_returns_until_it_is_answered()
    {
        var question = Add("question");
        _stage.Ask(question, CardRank.Question);
        Assert.Equal("question", Shown(after: 20));

        _stage.Ask(Add("news"), CardRank.News, readingTime: 3);
        Assert.Equal("news", Shown(after: 1));
        // One second and three more exceed the reading time of 3, and the question is back without
        // a second Ask.
        Assert.Equal("question", Shown(after: 3));
    }

    [Fact]
    public void Behind_the_pause_menu_nothing_comes()
    {
        _game.Runtime.Time.TimeScale = 0;
        _stage.Ask(Add("news"), CardRank.News);
        Assert.Equal("", Shown(after: 1));

        // The request outlives the pause: a tenth of a second of running time brings the card,
        // with no new Ask.
        _game.Runtime.Time.TimeScale = 1;
        Assert.Equal("news", Shown(after: 0.1f));
    }

    private PlainCard Add(string name) => new(name, _shown);

    private string Shown(float after)
    {
        _game.RunSeconds(after);
        return string.Join(", ", _shown);
    }

    private sealed class PlainCard(string name, List<string> shown) : ICard
    {
        public void Appear() => shown.Add(name);

        public void Disappear() => shown.Remove(name);
    }
}
