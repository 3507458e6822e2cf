/*
 * Builds a tabletop game in which lamps are pressed in sequence and a lidded box gives the prizes.
 * A jointed console carries the lamps, the switch and the hinged lid, while the MemoryGame sits on
 * the table above it and is handed references to them all. The parts must therefore exist before
 * the game is made. Positions are measured from the table's centre, and those of the prize box
 * from one shared offset.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MemoryGames;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Games of repeating a sequence of lamps.</summary>
public static class MemoryGames
{
    private const float Deck = 0.05f;

    /// <summary>
    /// Four lamps round a switch, and a prize box whose lid must be shut to play on. It takes 0.65 by 0.4 m.
    /// </summary>
    /// <param name="steps">The length of the sequence that wins the first prize.</param>
    public static Prop Tabletop(int steps = 4)
    {
        // The box, its dark opening, the lid's hinge, the hidden prizes and the spawn point are
        // all placed from this offset, so the prize corner moves as one.
        var box = new Vector3(0.32f, 0, 0.08f);
        var table = Prop.Named("Memory game");
        var look = new Model()
            .Add(Cylinder(0.21f, Deck, 0.015f), Palette.Navy)
            .Solid(Block(0.32f, Deck, 0.32f))
            .Solid(Box(0.2f, 0.08f, 0.16f).At(box), Palette.Plum)
            .Add(Patch(0.16f, 0.12f).At(box + Vector3.Up * 0.081f), Palette.Ink)
            .Glossy();
        var console = table.Part("Console", look).JointedFixture();
        // The lid is modelled from its hinge: its middle lies 0.085 forward, half of its 0.17
        // depth, so that turning the link swings it by its back edge. The hinge goes 0.08 behind
        // the box's middle, half of the box's 0.16 depth.
        var lid = new Model()
            .Add(Box(0.21f, 0.016f, 0.17f, 0.007f).At(z: -0.085f), Palette.Berry)
            .Add(Slab(Contours.Star(0.045f, 0.022f), 0.008f).At(y: 0.014f, z: -0.085f), Palette.Lemon)
            .Glossy();
        var cap = console
            .Link("Lid", lid, box + new Vector3(0, 0.09f, 0.08f), Quaternion.Euler(-4, 0, 0))
            .Turning(Vector3.Right, new() { Damping = 0.015f })
            .With(new ArticulationInteractable { defaultValue = 0, targetValue = 0 });

        Prop[] prizes = [Fishes.Sardine(), Fishes.Sardine(), Fishes.Sardine()];
        foreach (var prize in prizes)
        {
            // Prizes wait in the box inactive and weightless, and the game receives them in that
            // state through _prizes.
            prize.Under(table, box).SceneObject.SetActive(false);
            prize.Rigidbody.UsesGravity = false;
        }
        return table.With(
            new MemoryGame
            {
                onOff = console
                    .SilentButton("On and off", ControlLooks.Button(Colour.White, 0.05f), Vector3.Up * Deck)
                    .Get<ButtonLinear>(),
                _redButton = console.AddLamp("Red", Palette.Tomato, -45),
                _yellowButton = console.AddLamp("Yellow", Palette.Mustard, 45),
                _blueButton = console.AddLamp("Blue", Palette.Cobalt, 135),
                _greenButton = console.AddLamp("Green", Palette.Leaf, 225),
                _cap = cap.Get<ArticulationBody>(),
                _prizes = [.. prizes.Select(prize => prize.SceneObject)],
                _prizeSpawnPoint = table.Point("Prize", box + new Vector3(0, 0.1f, -0.14f)),
                _playTimeStep = 0.3f,
                _offColor = Palette.China,
                _onColor = Palette.Mint,
                _sequencePrizeSteps = steps,
            }
        );
    }

    private static MemoryGameButton AddLamp(this Prop console, string name, Colour colour, float turn)
    {
        // Turning about Y keeps the height at Deck and the distance at 0.125. The callers' turns
        // of -45, 45, 135 and 225 are a quarter turn apart, which puts neighbouring lamps about
        // 0.177 from each other.
        var at = Quaternion.Euler(0, turn, 0) * new Vector3(0, Deck, 0.125f);
        var lamp = console.SilentButton(name, ControlLooks.Button(Colour.White, 0.066f), at);
        return lamp.SceneObject.Add(
            new MemoryGameButton
            {
                buttonLinear = lamp.Get<ButtonLinear>(),
                Renderer = lamp.Renderer,
                OffColor = colour.Darker(0.65f),
                baseColor = colour.Darker(0.15f),
                brightColor = (colour.Lighter(0.45f) * 1.4f).WithAlpha(1),
            }
        );
    }
}
