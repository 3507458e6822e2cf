/*
 * Brings cards together in Granny's house and checks what is left on the screen. The first loop
 * calls up one card and then another, and expects one to be shown. The second opens the pause over
 * each card and expects none. Faults are gathered in a list and asserted at the end, so that one
 * run names each bad combination and size.
 */
using Housecat.Engine.Input;

namespace Housecat.Desktop.Tests.Cards;

public sealed class CardPairTests
{
    /// <summary>Names a folder for the pictures, which are for the eye.</summary>
    private const string FolderVariable = "HOUSECAT_CARDS";

    private static readonly (int Width, int Height)[] Sizes = [(800, 600), (1280, 720), (2560, 1080)];

    [Fact]
    public void Of_two_cards_that_meet_one_is_shown_and_it_covers_nothing_that_stays_on_the_screen()
    {
        using var drawn = new DrawnRuntime(options: new() { InputSource = new ScriptedInput() });
        using var game = new CardPictures(drawn.Runtime);
        var faults = new List<string>();

        // The question is left out as a second card because it gives way to others. That leaves 25
        // ordered pairs.
        foreach (var first in CardPictures.Names)
        foreach (var second in CardPictures.Names.Where(name => name != first && name != CardPictures.Question))
        {
            game.CallUp(first);
            game.RunSeconds(2.5f);
            game.CallUp(second);
            game.RunSeconds(2.5f);
            Check($"{first}, {second}", cards: 1);
            game.Clear();
        }

        foreach (var card in CardPictures.Names)
        {
            game.CallUp(card);
            game.RunSeconds(2.5f);
            game.Pause();
            game.RunSeconds(0.5f);
            Check($"{card}, Pause", cards: 0);
            game.Resume();
            game.Clear();
        }

        Assert.Empty(faults);

        void Check(string pair, int cards)
        {
            foreach (var (width, height) in Sizes)
            {
                // Draw comes first: it sets the size and runs the frames after which the cards and
                // fixtures are looked at.
                var picture = game.Draw(width, height);
                if (game.ShownCards.Count() != cards || game.CoveredFixtures.Any())
                    faults.Add(
                        $"{pair}, {width}x{height}: {string.Join(", ", game.ShownCards.Concat(game.CoveredFixtures))}"
                    );
                // The folder must exist already, since writing a file does not create it.
                if (Environment.GetEnvironmentVariable(FolderVariable) is { } folder)
                    File.WriteAllBytes(Path.Combine(folder, $"{pair} {width}x{height}.png"), picture.EncodePng());
            }
        }
    }
}
