/*
 * Checks that a tagged cube and the paw carrying it take a zone's inner layer inside and its outer
 * layer outside, and that a cube let go keeps its layer on leaving. AddZone builds the box-shaped
 * zone and gives it both layers.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.World.Areas;

public class LayerZoneTests
{
    [Fact]
    public void A_tagged_prop_and_its_paw_join_the_scene_only_while_it_is_carried_inside()
    {
        SceneObject cube = null!;
        using var game = new PawGame(scene =>
        {
            cube = scene.Spawn(PawGame.Cube().Tagged<DynamicZoneAffectedTag>(), new(0, 0, 3), Quaternion.Identity);
            AddZone(scene, new(0, 0, 3), new DynamicPawInZone());
        });
        var paw = game.Scene.Require<ObjectGrabber>().PawRenderer.SceneObject;

        game.Player.StandBy(cube).Wait(2).Interact(cube);
        Assert.Equal((GameLayers.Dynamic, GameLayers.Dynamic), (cube.Layer, paw.Layer));
        // The zone spans z 2 to 4, so standing at the origin carries the held cube out of it.
        game.Player.StandAt(Vector3.Zero).Wait(0.5f);
        Assert.Equal((GameLayers.Overlay, GameLayers.Overlay), (cube.Layer, paw.Layer));

        game.Player.Drop();
        // The loose cube passes through the zone at 3 and leaves it at 1. It must still be on
        // Dynamic there, since nobody carries it.
        foreach (var z in new[] { 3, 1 })
        {
            cube.Transform.Position = new(0, 0, z);
            game.RunSeconds(0.5f);
        }

        Assert.Equal(GameLayers.Dynamic, cube.Layer);
    }

    internal static void AddZone(Scene scene, Vector3 at, LayerZone zone)
    {
        var area = new SceneObject("Zone");
        area.Transform.LocalScale = new(2);
        // Overwrites whatever layers the caller's zone had, before the zone joins the scene.
        area.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box });
        (zone.layerInZone, zone.layerOutZone) = (GameLayers.Dynamic, GameLayers.Overlay);
        area.Add(zone);
        scene.Spawn(area, at, Quaternion.Identity);
    }
}
