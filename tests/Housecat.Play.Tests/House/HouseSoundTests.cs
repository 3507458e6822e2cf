/*
 * Looks up the floor material and the echo at one spot in each of three places, expecting stone
 * and wood with an echo indoors and grass without one on the porch.
 */
using Housecat.Engine.Audio;
using Housecat.Game.Application.Scenes;
using Housecat.Game.World.Surfaces;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

public sealed class HouseSoundTests
{
    [Theory]
    [InlineData("Kitchen", SurfaceMaterial.Stone, true)]
    [InlineData("Living room", SurfaceMaterial.Wood, true)]
    [InlineData("Porch", SurfaceMaterial.Grass, false)]
    public void Each_room_has_its_own_floor_and_echo(string room, SurfaceMaterial floor, bool echoes)
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var spot = game.Scene.FindNamed(room)!.Transform.Position + new Vector3(1, 0.3f, 1);

        var ground = game.Scene.FindAll<MixedFloor>().Select(mixed => mixed.Require<SurfaceMarker>());
        Assert.Contains(floor, ground.Select(marker => marker.MaterialAt(spot)));
        // Loudness above 0.1 counts as an echo, so the kitchen has to exceed it and the porch has
        // to stay at or below it.
        Assert.Equal(echoes, game.Scene.Require<RoomEchoes>().At(spot).Loudness > 0.1f);
    }
}
