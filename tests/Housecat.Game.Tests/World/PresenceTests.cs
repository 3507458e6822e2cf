/*
 * Checks which areas the presence system reports a ball entering and leaving. A box and a sphere
 * share the origin, both turned a quarter about Y, and the constructor writes each report to
 * _heard as + or - and the zone's name. Tests move the ball, run a few frames and compare that
 * list with the areas the ball itself holds.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.World;

public sealed class PresenceTests : IDisposable
{
    private readonly FixtureGame _game = new(scene =>
    {
        Area(scene, AreaZoneType.Kitchen, AreaFormType.Box, new(4f, 2f, 2f));
        // The lopsided size shows that the sphere's width comes from X: the ball at z 1.5 is
        // outside, though Z alone would hold it.
        Area(scene, AreaZoneType.Aquarium, AreaFormType.Sphere, new(2f, 50f, 50f));
        scene.Spawn(new SceneObject("Ball")).Add<DistanceCheckAgent>();
    });

    private readonly List<string> _heard = [];

    public PresenceTests()
    {
        var system = _game.Service<DistanceCheckSystem>();
        system.OnAgentInArea += (_, area) => _heard.Add($"+{area.AreaZoneType}");
        system.OnAgentLeaveArea += (_, area) => _heard.Add($"-{area.AreaZoneType}");
    }

    private DistanceCheckAgent Ball => _game.Scene.Require<DistanceCheckAgent>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_entry_and_exit_is_reported_once_and_rotation_is_ignored()
    {
        // At the origin both areas are entered. At x 1.5 the sphere, radius 1, is left, but the
        // box reaches 2. At z 1.5 the box, reaching 1, is left too, and the last step enters it
        // again. Had the quarter turn counted, the box would reach just 1 along X.
        foreach (var place in new Vector3[] { new(0f), new(1.5f, 0f, 0f), new(0f, 0f, 1.5f), new(1.5f, 0f, 0f) })
        {
            Ball.Transform.Position = place;
            _game.RunFrames(5);
        }

        Assert.Equal(["+Kitchen", "+Aquarium", "-Aquarium", "-Kitchen", "+Kitchen"], _heard);
        Assert.Equal(AreaZoneType.Kitchen, Assert.Single(Ball.Areas).AreaZoneType);
    }

    [Fact]
    public void A_load_drops_the_listeners_and_tracks_the_new_scene()
    {
        _game.RunFrames(5);
        _heard.Clear();

        _game.Reload();
        _game.RunFrames(5);

        // The ball is in both areas of the new scene, yet nothing is heard, because the listeners
        // went with the load.
        Assert.Empty(_heard);
        Assert.Equal(2, Ball.Areas.Count);
    }

    private static void Area(Scene scene, AreaZoneType zone, AreaFormType form, Vector3 size)
    {
        var area = scene.Spawn(new SceneObject($"{zone}"));
        area.Transform.LocalScale = size;
        area.Transform.EulerAngles = new(0f, 90f, 0f);
        area.Add(new DistanceCheckArea { AreaZoneType = zone, AreaFormType = form });
    }
}
