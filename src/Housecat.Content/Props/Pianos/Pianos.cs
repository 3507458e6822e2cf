/*
 * Builds an upright piano whose seventeen keys are laid out by one loop, and paints the strip of
 * note names and the sheet of music that stand above them. The loop, the gaps between the keys and
 * both pictures work from the same list of white notes, so a change to that list moves them
 * together. Each key is a trigger with a PianoKey, and the white ones also listen for a digit,
 * tied to the piano's close-up. The close-up must therefore exist before the keys are made.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Pianos;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Pianos that the cat can play.</summary>
public static class Pianos
{
    /// <summary>
    /// The distance from one white key to the next. The key itself is narrower by KeyGap: 0.085 -
    /// 0.007 = 0.078 m.
    /// </summary>
    private const float KeyWidth = 0.085f;
    private const float KeyLength = 0.22f;
    private const float KeyGap = 0.007f;
    /// <summary>
    /// Height of the keys' pivots. The shelf, cheeks, legs, score and name strip are placed
    /// relative to it, so the keyboard moves as a whole.
    /// </summary>
    private const float KeyBed = 0.56f;
    /// <summary>
    /// The white keys from left to right, running into a second octave. There are ten, one for each
    /// digit, and the length also centres the keyboard.
    /// </summary>
    private const string WhiteNotes = "CDEFGABCDE";
    /// <summary>
    /// Must fit WhiteNotes: seventeen semitones from C hold seven white keys in the first octave
    /// and C, D and E in the second, which makes ten, with seven black ones between.
    /// </summary>
    private const int Semitones = 17;

    // Metres and degrees.
    private const float ScoreWidth = 0.42f;
    private const float ScoreHeight = 0.26f;
    private const float ScoreLean = 6;

    /// <summary>What its score says. The first, third and fifth of the white keys.</summary>
    public static readonly KeyTone[] CatnapWaltz = [KeyTone.C, KeyTone.E, KeyTone.G, KeyTone.E, KeyTone.C];

    /// <summary>
    /// A small upright, 1.05 m wide. In its close-up the pointer plays any key, and the digits the white ones.
    /// </summary>
    public static Prop Upright(Colour? wood = null)
    {
        // The lid is 0.04 thick and starts at Height - 0.04, so its top is exactly at Height,
        // where the ledge is put as well.
        const float Width = 1.05f,
            Height = 1.08f;
        var colour = wood ?? Palette.Walnut;
        var piano = Prop.Named("Piano")
            .Looks(
                new Model()
                    .Solid(Box(Width, Height - 0.03f, 0.28f, 0.02f).At(z: 0.14f), Patterns.Wood(colour))
                    .Add(
                        Box(0.008f, 0.74f, 0.17f, 0.004f).At(Width / 2, 0.14f, 0.14f).Paired(),
                        Patterns.Wood(colour.Lighter(0.12f))
                    )
                    .Solid(Box(Width + 0.04f, 0.04f, 0.32f).At(0, Height - 0.04f, 0.14f), colour.Darker())
                    .Solid(Box(Width, 0.06f, 0.25f).At(0, KeyBed - 0.08f, -0.12f), colour)
                    .Solid(
                        Box(0.09f, 0.13f, 0.25f, 0.025f).At(Width / 2 - 0.045f, KeyBed - 0.05f, -0.12f).Paired(),
                        colour.Darker()
                    )
                    .Solid(
                        Lathe([(0.035f, 0), (0.02f, 0.06f), (0.024f, 0.3f), (0.042f, 0.4f), (0.028f, KeyBed - 0.07f)])
                            .At(0.47f, 0, -0.19f)
                            .Paired(),
                        colour.Darker()
                    )
                    .Add(Box(0.8f, 0.3f, 0.016f).At(y: 0.13f), Patterns.Wood(colour.Lighter(0.12f)))
                    .Add(Blob(0.045f, 0.02f, 0.13f, 0.5f).Row(3, x: 0.09f).At(0, 0.05f, -0.05f), Palette.Brass)
                    .Add(Box(0.5f, 0.015f, 0.05f, 0.005f).At(0, KeyBed + 0.14f, -0.02f), colour.Darker())
                    .Glossy()
                    .Add(
                        // Seen down to the key bed, so narrow a gap would be a dashed line.
                        Block(KeyGap + 0.004f, 0.0255f, KeyLength - 0.004f)
                            .At(0, KeyBed, -KeyLength / 2)
                            .Row(WhiteNotes.Length - 1, x: KeyWidth),
                        Palette.Ink
                    )
                    .Add(Card(ScoreWidth, ScoreHeight).Turned(x: ScoreLean).At(0, KeyBed + 0.285f, -0.02f), Score)
                    .Add(Card(KeyWidth * WhiteNotes.Length, 0.07f).At(0, KeyBed + 0.095f, -0.002f), NoteNames)
            )
            .JointedFixture()
            .WithLedge(Height, z: 0.14f)
            .Tagged<PianoHintTag>();
        var activity = piano.Get<ObjectActivityController>();
        activity.IsCatPresensDependent = false;
        // Shares the piano's own activity controller, and is kept in a variable because the digit
        // listeners below refer to it.
        var closeUp = new PianoInteractable { objectActivityController = activity };
        piano.WithCloseUp(closeUp, new(0, 1.12f, -0.72f), pitch: 35, fieldOfView: 50);

        // Two counters run side by side: note goes up with every key, whites only at the end of a
        // white key's turn.
        for (int note = 0, whites = 0; note < Semitones; note++)
        {
            // Relies on KeyTone numbering the twelve tones upwards from C at 0. Note 12 is C again
            // and note 16 is E; _keyIndex keeps the octaves apart.
            var tone = (KeyTone)(note % 12);
            var isBlack = tone is KeyTone.Cd or KeyTone.Dd or KeyTone.Fd or KeyTone.Gd or KeyTone.Ad;
            // Both shapes start at the pivot and run along +Z; the half turn given to the trigger
            // points them at the player. A black key has 0.6 of the length and stands 0.025 m
            // higher than a white one.
            var look = isBlack
                ? new Model().Add(
                    Box(0.045f, 0.055f, KeyLength * 0.6f, 0.006f).At(z: KeyLength * 0.3f),
                    Palette.Ink.Glossy()
                )
                : new Model().Add(
                    Box(KeyWidth - KeyGap, 0.03f, KeyLength, 0.004f).At(z: KeyLength / 2),
                    Palette.China.Glossy()
                );
            // A white key is centred in its own slot, a black one on the line between two. The
            // first C has whites = 0, so (0 - 5 + 0.5) * 0.085 = -0.3825; the black key after it
            // has whites = 1, so (1 - 5) * 0.085 = -0.34, the edge between C and D.
            var x = (whites - WhiteNotes.Length / 2f + (isBlack ? 0 : 0.5f)) * KeyWidth;
            var key = piano
                .Trigger($"Key {note}", look, new(x, KeyBed, 0), Quaternion.Euler(0, 180, 0), degrees: 6)
                .Tagged<ButtonPianoDownInteractable>();
            // The speedometer sits a whole key length from the pivot, at the front edge, where a
            // tilting key moves furthest.
            key.With(
                new PianoKey
                {
                    _keyIndex = note,
                    KeyTone = tone,
                    _hammerSpeedometer = key.Point("Hammer", Vector3.Forward * KeyLength)
                        .SceneObject.Add<Speedometer>(),
                }
            );
            // The increment belongs here, after x has been worked out, and must run once for each
            // white key. It gives 1 to the first key, and the tenth gets 10 % 10 = 0, like the
            // digits along a keyboard.
            if (!isBlack)
                key.With(
                    new KeyboardButtonListener
                    {
                        isNumber = true,
                        number = ++whites % 10,
                        _interactableObjectToCheck = closeUp,
                    }
                );
        }
        return piano;
    }

    /// <summary>
    /// The card is as wide as ten white keys and the page is 100 units across, so 10 units of the
    /// page cover one key.
    /// </summary>
    private static ImageTexture NoteNames =>
        Sketch.Paint(
            nameof(NoteNames),
            1024,
            84,
            page =>
            {
                page.Fill(Palette.OxBlood);
                // The digit follows the same rule as the listeners in Upright, so what is painted
                // is what has to be pressed: the last E, at i = 9, shows 0.
                foreach (var (i, note) in WhiteNotes.Index())
                    page.Text($"{note}", i * 10 + 3.8f, 4, 5.5f, Palette.Cream)
                        .Text($"{(i + 1) % 10}", i * 10 + 7.4f, 5, 3.2f, Palette.Brass);
            }
        );

    private static ImageTexture Score =>
        Sketch.Paint(
            nameof(Score),
            256,
            160,
            page =>
            {
                // The top line of the staff. Y grows downwards, so the five lines lie at 24, 27,
                // 30, 33 and 36.
                const float Top = 24;
                page.Fill(Palette.Cream).Text("Catnap Waltz", 50, 9, 8, Palette.Ink);
                for (var line = 0; line < 5; line++)
                    page.Line(7, Top + line * 3, 93, Top + line * 3, Palette.Slate, 0.4f);
                foreach (var (i, tone) in CatnapWaltz.Index())
                {
                    // Middle C lies on a short line of its own below the staff, and each white key half a line higher.
                    var white = WhiteNotes.IndexOf($"{tone}", StringComparison.Ordinal);
                    // The tune has to use white tones, since a black one is not found in
                    // WhiteNotes and gives -1; a tone that occurs twice counts as the lower one. C
                    // is 0 and lies at 39, E is 2 and lies at 36 on the bottom line, G is 4 and
                    // lies at 33 on the next.
                    var (x, y) = (18 + i * 16, Top + 15 - white * 1.5f);
                    // D, at 37.5, touches the staff from below and needs no line of its own.
                    if (white == 0)
                        page.Line(x - 3.5f, y, x + 3.5f, y, Palette.Slate, 0.4f);
                    // The number under the note is the digit of its key, so the tune reads 1 3 5 3
                    // 1.
                    page.Oval(x, y, 2, 1.5f, Palette.Ink)
                        .Line(x + 1.7f, y, x + 1.7f, y - 9, Palette.Ink, 0.6f)
                        .Text($"{white + 1}", x, Top + 26, 9, Palette.OxBlood);
                }
            }
        );
}
