/*
 * Checks how a toy sleeps, wakes or is hidden as the cat moves between areas, and how an area
 * reports a thing passing through it. The first three tests lay zones along the X axis, stand the
 * cat at one X after another and compare the toy's state after each wait. Zone, Toy and AwakeAlong
 * carry that shared pattern; the falling test leaves the cat alone and collects events instead.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Unused.Spare;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Unused;

public sealed class ZoneActivityTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_one_of_a_zones_two_areas_sleeps_its_group_unless_the_other_is_asked(bool asksAll)
    {
        using var game = new CatGame(scene =>
        {
            Zone(scene, AreaZoneType.Kitchen, x: 2);
            Zone(scene, AreaZoneType.Kitchen, x: 3);
            Toy(scene)
                .With(toy =>
                    toy.With(
                        new AreaBasedActivityController
                        {
                            areaType = AreaZoneType.Kitchen,
                            activityControllers = [toy.Get<ObjectActivityController>()],
                            useDelayedDeactivation = true,
                            delay = 1,
                            useAdvancedDeactivationConditions = asksAll,
                        }
                    )
                );
        });

        // The zones span x 1 to 3 and 2 to 4, so 2.5 lies in both, 3.5 in the second alone and 0
        // in neither. At 3.5 one of the two Kitchen areas has been left, which puts the group to
        // sleep unless the advanced conditions are on.
        Assert.Equal([false, true, asksAll, false], AwakeAlong(game, 0, 2.5f, 3.5f, 0));
    }

    [Fact]
    public void An_upstairs_prop_follows_the_floor_that_the_cat_last_entered()
    {
        using var game = new CatGame(scene =>
        {
            Zone(scene, AreaZoneType.Floor1st, x: -3);
            Zone(scene, AreaZoneType.Floor2nd, x: 3);
            Toy(scene).Tagged<FloorBasedActivityController>();
        });

        // The floors span -4 to -2 and 2 to 4, so 0 belongs to neither and keeps the last answer:
        // asleep after the first floor, awake after the second.
        Assert.Equal([false, false, true, true, false], AwakeAlong(game, -3, 0, 3, 0, -3));
    }

    [Fact]
    public void A_group_is_drawn_until_a_while_after_the_cat_has_left_its_area()
    {
        using var game = new CatGame(scene =>
        {
            var toy = Toy(scene);
            toy.With(
                new RenderingGroupController
                {
                    renderers = [toy.Renderer],
                    distanceCheckAreas = [Zone(scene, AreaZoneType.Hall, x: 3)],
                    deactivationDelay = 1,
                }
            );
        });
        var look = game.Thing("Toy").Renderer;

        // The delay is one second: half a second after leaving, the toy is still drawn; a further
        // second makes 1.5, and it is hidden.
        foreach (
            var (x, seconds, isHidden) in new[] { (0, 2f, true), (3, 0.5f, false), (0, 0.5f, false), (0, 1f, true) }
        )
        {
            game.Player.StandAt(new(x, 0, 0)).Wait(seconds);
            Assert.Equal(isHidden, look.ForceRenderingOff);
        }
    }

    [Fact]
    public void An_area_tells_of_a_thing_that_falls_through_it()
    {
        var area = new Area { _dynamicObjectsLayer = LayerMask.Of(GameLayers.Dynamic) };
        var heard = new List<string>();
        // Both listeners are attached before the scene is built, so an entry in the first frames
        // is not missed.
        area.OnObjectInArea += (_, marker) => heard.Add($"{marker.SceneObject.Name} in");
        area.OnObjectLeaveArea += (_, marker) => heard.Add($"{marker.SceneObject.Name} out");
        using var game = new CatGame(scene =>
        {
            scene.Put(Prop.Named("Area").With(area), 2, 1, 0);
            scene.Put(Fixtures.Toy(), 2, 2, 0);
        });

        game.RunSeconds(1);

        Assert.Equal(["Toy in", "Toy out"], heard);
    }

    private static Prop Toy(Scene scene) => scene.Put(Fixtures.Toy(), 0, 0, 1);

    private static DistanceCheckArea Zone(Scene scene, AreaZoneType zone, float x)
    {
        var place = scene.Spawn(new SceneObject($"{zone}"), new(x, 0, 0), Quaternion.Identity);
        place.Transform.LocalScale = new(2f);
        return place.Add(
            new DistanceCheckArea
            {
                AreaFormType = AreaFormType.Box,
                AreaFunction = AreaFunction.GameZoneArea,
                AreaZoneType = zone,
            }
        );
    }

    /// <summary>Whether the toy is awake after the cat has stood at each place in turn.</summary>
    private static List<bool> AwakeAlong(CatGame game, params float[] places)
    {
        var activity = game.Thing("Toy").Get<ObjectActivityController>();
        // With cat presence out of the decision, the zones settle whether the toy is awake.
        activity.IsCatPresensDependent = false;
        var awake = new List<bool>();
        foreach (var x in places)
        {
            // Waiting 1.5 seconds outlasts the one-second deactivation delay used above, so a
            // pending sleep has taken effect before the state is read.
            game.Player.StandAt(new(x, 0, 0)).Wait(1.5f);
            awake.Add(activity.IsActive);
        }
        return awake;
    }
}
