/*
 * Checks the cloth simulation on three garments: that each hangs down to its proper hem on a
 * standing wearer, and that it settles on the body after a fall. The wearer is assembled by hand
 * on a bare root, without a mind to act, so that nothing but the ragdoll moves the cloth.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Butcher;
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.StreetPeople;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.People.Clothes;

namespace Housecat.Game.Tests.Characters.People;

public sealed class HangingClothTests
{
    [Theory]
    [InlineData("apron", 0.38f)]
    [InlineData("coat", 0.48f)]
    [InlineData("skirt", 0.27f)]
    public void It_hangs_to_its_hem_and_comes_to_rest_on_whoever_has_fallen(string garment, float hemHeight)
    {
        // Assigned by the callback, which runs while the game is constructed, so it is set before
        // the first use below.
        HumanBody wearer = null!;
        using var game = new CatGame(scene =>
        {
            var root = new SceneObject("Wearer");
            root.Add<InjectionScope>();
            root.Add<ActorAI>();
            root.Add<ActorInitializer>();
            root.Add<ActorTimersManager>();
            root.Add(new GridGraph { Area = new Bounds(new(0, 0, 3), new(9, 0.4f, 9)), Layers = GameLayers.Scenery });
            var at = new Vector3(0, 0, 3);
            wearer = garment switch
            {
                "apron" => new ButcherBody(root, at),
                "skirt" => new GrannyBody(root, at),
                _ => new HumanBody(root, Smoker, at),
            };
            // Spawned only when the body hangs on the root, so that all its components enter the
            // scene together.
            scene.Spawn(root);
        });
        var cloth = wearer.Modules.GetInChildren<HangingCloth>()!;
        // Knots are stored row by row from the top, so the last _columns of them are the hem.
        var hem = cloth._knots[^cloth._columns..];
        game.RunSeconds(0.5f);
        Assert.All(hem, knot => Assert.InRange(knot.Position.Y, hemHeight - 0.06f, hemHeight + 0.06f));

        wearer.Ragdoll.ForceFall(default, default);
        // The fall alone gives no direction, so a push at the head tips him over towards -Z.
        wearer.Ragdoll.AddForce(Vector3.Back * 4, wearer.Head.Position, ForceMode.VelocityChange, 1);
        game.RunSeconds(5);

        // Stiff, it would stand off the thighs like a lid.
        Assert.InRange(hem.Min(knot => knot.Position.Y), 0, cloth._legs[0].From.Position.Y + 0.05f);
        // A copy of the positions, since the knots themselves go on moving.
        var lay = Array.ConvertAll(cloth._knots, knot => knot.LocalPosition);
        game.RunFrames(5);
        // At rest means that in five frames no knot shifts by more than a millimetre against its
        // parent.
        Assert.All(
            cloth._knots.Zip(lay),
            pair => Assert.InRange(Vector3.Distance(pair.First.LocalPosition, pair.Second), 0, 0.001f)
        );
    }

    private static HumanDesign Smoker =>
        new(SmokerFigure.Proportions, SmokerFigure.Body(), SmokerFigure.Face, Graphs.Of(SmokerClips.Graph))
        {
            Cloth = SmokerFigure.Tails,
        };
}
