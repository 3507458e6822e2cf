using Housecat.Content.Characters.Butcher;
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
    [Fact]
    public void An_apron_hangs_to_the_shins_and_lies_on_whoever_has_fallen()
    {
        ButcherBody butcher = null!;
        using var game = new CatGame(scene =>
        {
            var root = new SceneObject("Butcher");
            root.Add<InjectionScope>();
            root.Add<ActorAI>();
            root.Add<ActorInitializer>();
            root.Add<ActorTimersManager>();
            root.Add(new GridGraph { Area = new Bounds(new(0, 0, 3), new(9, 0.4f, 9)), Layers = GameLayers.Scenery });
            butcher = new ButcherBody(root, new(0, 0, 3), yaw: 180);
            scene.Spawn(root);
        });
        var apron = butcher.Modules.GetInChildren<HangingCloth>()!;
        var hem = apron.knots[^apron.columns..];
        game.RunSeconds(0.5f);
        Assert.All(hem, knot => Assert.InRange(knot.Position.Y, 0.3f, 0.5f));

        butcher.Ragdoll.ForceFall(default, default);
        butcher.Ragdoll.AddForce(Vector3.Forward * 4, butcher.Head.Position, ForceMode.VelocityChange, 1);
        game.RunSeconds(4);

        // Stiff, it would stand off his thighs like a lid.
        Assert.InRange(hem.Min(knot => knot.Position.Y), 0, apron.legs[0].From.Position.Y);
        Assert.All(
            apron.knots,
            knot => Assert.InRange(Vector3.Distance(knot.Position, butcher.Ragdoll.Rig.Pelvis.Position), 0.1f, 0.7f)
        );
    }
}
