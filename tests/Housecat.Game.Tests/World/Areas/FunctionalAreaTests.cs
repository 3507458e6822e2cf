/*
 * Checks three areas that act on a thing inside them: a magnet, a trash can and a showcase spot
 * that seats food. Around builds a scene with the given area at the origin and one loose thing
 * outside it, and Move then carries that thing in or out and lets a few frames pass. Tests attach
 * their listeners between the two calls, before the first entry.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.World.Areas;

public sealed class FunctionalAreaTests
{
    /// <summary>
    /// The area is two units wide, so it reaches one unit from the origin: 0.5 is inside and 5 well
    /// outside.
    /// </summary>
    private static readonly Vector3 Inside = new(0.5f, 0f, 0f);
    private static readonly Vector3 Outside = new(5f, 0f, 0f);

    [Theory]
    [InlineData(SurfaceMaterial.Metal, true)]
    [InlineData(SurfaceMaterial.Wood, false)]
    public void A_magnet_pulls_and_marks_only_metal(SurfaceMaterial material, bool isPulled)
    {
        using var game = Around(new MagnetArea { _magnetForce = 0.05f }, out var prop);
        prop.SurfaceMaterial = material;

        Move(game, prop, Inside);

        // The thing sits at positive X and the magnet at the origin, so a pull shows as negative X
        // velocity.
        Assert.Equal(isPulled, prop.Require<Rigidbody>().Velocity.X < 0f);
        Assert.Equal(isPulled ? FunctionAreaType.MagnetArea : FunctionAreaType.None, prop.CurrentFunctionAreaType);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_held_thing_that_was_in_the_can_is_trashed_once_it_is_let_go(bool isCarriedOut)
    {
        var can = new TrashCanArea();
        using var game = Around(can, out var prop);
        var (paw, trashed) = (new SceneObject("Paw").Add<SurfaceDetector>(), 0);
        can.OnSurfaceTrashed += _ => trashed++;
        prop.RaiseGrab(paw);
        Move(game, prop, Inside);
        Move(game, prop, isCarriedOut ? Outside : Inside);
        // Nothing may be trashed while the paw holds the thing, whether it is still in the can or
        // already carried out.
        Assert.Equal(0, trashed);

        prop.RaiseRelease(paw);
        game.RunFrames(5);

        Assert.Equal(1, trashed);
    }

    [Fact]
    public void Showcase_food_is_seated_once_for_each_stay()
    {
        var spot = new MagneticShowcaseFoodArea();
        using var game = Around(spot, out var prop);
        var seatings = 0;
        spot._magnetPoint = spot.Transform;
        spot.OnSurfaceMagneted += _ => seatings++;
        prop.SceneObject.Add<ShowcaseFoodTag>();

        // Two stays with one absence between them should give two seatings, although each stay
        // lasts many frames.
        foreach (var place in new[] { Inside, Outside, Inside })
        {
            Move(game, prop, place);
            game.RunSeconds(0.5f);
        }

        Assert.Equal(2, seatings);
        // The magnet point is the area's own transform at the origin, so a seated thing ends up
        // there rather than at Inside.
        Assert.True(prop.Transform.Position.Length() < 0.01f);
    }

    private static FixtureGame Around(FunctionalArea area, out SurfaceMarker prop)
    {
        var game = new FixtureGame(scene =>
        {
            var volume = scene.Spawn(new SceneObject("Area"));
            volume.Transform.LocalScale = new(2f);
            volume.Add<DistanceCheckArea>();
            volume.Add(area)._isActiveOnStart = true;

            var thing = scene.Spawn(new SceneObject("Thing"), Outside, Quaternion.Identity);
            thing.Add(new Rigidbody { UsesGravity = false });
            thing.Add<DistanceCheckAgent>();
            thing.Add<SurfaceMarker>();
        });
        // The thing waits at Outside during this warm-up, so no entry happens before the caller is
        // ready for it.
        game.RunSeconds(1.1f);
        prop = game.Scene.Require<SurfaceMarker>();
        return game;
    }

    private static void Move(FixtureGame game, SurfaceMarker prop, Vector3 to)
    {
        prop.Transform.Position = to;
        game.RunFrames(5);
    }
}
