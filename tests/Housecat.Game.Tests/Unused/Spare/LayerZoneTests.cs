/*
 * Checks that an object listed in a zone's layer change is on the Dynamic layer while the cat
 * stands in the zone and on Overlay after it leaves.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.Unused.Spare;

namespace Housecat.Game.Tests.Unused.Spare;

public class LayerZoneTests
{
    [Fact]
    public void Listed_objects_change_layer_while_the_cat_is_inside()
    {
        // Assigned inside the scene callback and read after it, hence the null placeholder; the
        // lid must exist before the zone lists it.
        SceneObject lid = null!;
        using var game = new PawGame(scene =>
        {
            lid = scene.Spawn(new SceneObject("Lid"));
            Tests.World.Areas.LayerZoneTests.AddZone(
                scene,
                new(0, 0, 3),
                new LayerChangeInZone { layerObjects = [lid] }
            );
        });

        game.Player.StandAt(new(0, 0, 3)).Wait(2);
        Assert.Equal(GameLayers.Dynamic, lid.Layer);
        game.Player.StandAt(Vector3.Zero).Wait(0.5f);
        Assert.Equal(GameLayers.Overlay, lid.Layer);
    }
}
