/*
 * Walks the cat up to a trophy and away again, and checks how the trophy follows it. Each test
 * goes first to (0, 0, 2), within the range at which the trophy reacts, then to the origin,
 * outside it, and waits about a second each time for eyes, glow or head to catch up.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Trophies;

namespace Housecat.Game.Tests.Props;

public sealed class TrophyTests
{
    [Fact]
    public void The_wolf_glows_and_stares_only_while_the_cat_is_near()
    {
        using var game = new PropGame(() => Trophies.WolfHead(), new(1, 1.5f, 3));
        var wolf = game.Find<WolfHeadLogic>();

        game.Player.WalkTo(new Vector3(0, 0, 2)).Wait(1.2f);
        Assert.InRange(Vector3.Angle(wolf._eyeL.Forward, game.Player.Eyes.Position - wolf._eyeL.Position), 0, 3);
        Assert.Equal(wolf._eyesColor, wolf._eyeMat.GetColour("_EmissionColor"));

        game.Player.WalkTo(Vector3.Zero).Wait(1.2f);
        Assert.Equal(0, wolf._eyeMat.GetColour("_EmissionColor").R);
    }

    [Fact]
    public void The_owl_turns_its_head_after_a_near_cat_and_back_when_it_has_gone()
    {
        using var game = new PropGame(() => Trophies.Owl(), new(1, 0, 3));
        var head = game.Find<LookAtInFixedAngle>().Transform;

        game.Player.WalkTo(new Vector3(0, 0, 2)).Wait(1);
        Assert.InRange(Vector3.Angle(head.Forward, game.Player.Eyes.Position - head.Position), 0, 3);

        game.Player.WalkTo(Vector3.Zero).Wait(1);
        // Back is the owl's rest direction, which faces the side that the cat comes from.
        Assert.InRange(Vector3.Angle(head.Forward, Vector3.Back), 0, 1);
    }
}
