/*
 * Covers doors, panes and openings that react to thrown objects, to where the cat stands or to a
 * key. Each test builds a minimal fixture, often wiring a component's fields by hand, and then
 * acts on it through the simulated player or through Hurl, which launches a missile without a
 * player. Results are read from event counters and from renderer, collider or active state after
 * enough simulated time has passed.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Props;

public sealed class DoorAndGlassTests
{
    /// <summary>
    /// The second case leaves CanBeHitted true and only switches the phase check on, so the drop
    /// from one hit to zero comes from that check alone.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Two_blows_in_an_instant_count_as_one_and_none_counts_outside_the_phase(bool needsPhase, int expected)
    {
        using var game = new Bench(() => BatteredDoors.Boarded(), distance: 2);
        var (door, hits) = (game.Find<KillableDoor>(), 0);
        (door.CanBeHitted, door.isNeedToCheckPhaseIndex) = (true, needsPhase);
        door.OnHit += (_, _) => hits++;

        // The bricks are 0.1 wide and start 0.4 apart, so they reach the door side by side without
        // touching. Three frames between them puts the second blow right behind the first, and it
        // must not be counted.
        Hurl(game, Brick(), x: -0.2f);
        game.RunFrames(3);
        Hurl(game, Brick(), x: 0.2f);
        game.RunSeconds(1);

        Assert.Equal(expected, hits);
    }

    [Fact]
    public void A_vent_that_is_restored_open_is_gone_without_a_blow()
    {
        using var game = new Bench(() =>
            BatteredDoors
                .Boarded(0.5f, 0.5f)
                .With(vent =>
                    vent.With(
                        new VentDoor
                        {
                            killableDoor = vent.Get<KillableDoor>(),
                            parts = vent.SceneObject.GetAllInChildren<KillableDoorPart>(),
                        }
                    )
                )
        );
        var vent = game.Find<VentDoor>();

        // Open is called directly, with no missile in the scene. It has to hide the boards and
        // also clear the way, which the walk to 1.5 tests.
        vent.Open();

        Assert.DoesNotContain(vent.GetAllInChildren<MeshRenderer>(), board => board.Enabled);
        game.Player.WalkTo(Vector3.Forward * 1.5f, withinSeconds: 3);
    }

    [Fact]
    public void The_one_blow_door_yields_only_to_the_hammer()
    {
        using var game = new Bench(
            () =>
                Prop.Named("Door")
                    .With(new BoxCollider { Size = new(1, 2, 0.05f) })
                    .With(door =>
                    {
                        // A brick serves as the door's loose part. Being kinematic, it stays at
                        // its place above the door until the door's own logic changes that, rather
                        // than falling when the scene starts.
                        var part = Brick().Under(door, Vector3.Up);
                        part.Rigidbody.IsKinematic = true;
                        door.With(new KitchenDestroyableDoor { parts = [part.Rigidbody] });
                    }),
            distance: 2
        );
        var (door, kills) = (game.Find<KitchenDestroyableDoor>(), 0);
        door.OnDoorKilled += () => kills++;

        // The plain brick goes first, against an intact door, so zero kills shows that it was
        // refused. It flies at a different x from the hammer, which keeps it out of the hammer's
        // path.
        Hurl(game, Brick(), x: -0.3f);
        game.RunSeconds(0.5f);
        Assert.Equal(0, kills);
        Hurl(game, BatteredDoors.Hammer(), x: 0.2f);
        // Long enough for the kill and for the part to be switched off afterwards, which the last
        // assertion depends on.
        game.RunSeconds(2.5f);

        Assert.Equal(1, kills);
        Assert.False(door.parts[0].SceneObject.IsActiveSelf);
    }

    [Fact]
    public void A_thrown_thing_shatters_a_pane_and_the_shards_vanish()
    {
        using var game = new Bench(() => FixtureProps.GlassPane(), distance: 2).Settled();
        var pane = game.Find<Breakable>();

        Hurl(game, Brick());
        // Breaking and vanishing are timed apart: the pane has half a second to break, and the
        // shards then have 1.3 seconds to disappear.
        game.RunUntil(() => pane.IsBreaked, withinSeconds: 0.5f);
        game.RunSeconds(1.3f);

        Assert.DoesNotContain(pane._partsOfBreakable, shard => shard.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void A_door_fades_out_while_the_cat_is_behind_it()
    {
        using var game = Bench.Panel(door =>
        {
            // The area hangs two units beyond the door, so the cat counts as behind it at 2.5 but
            // not at the origin.
            var behind = door.Point("Behind", Vector3.Forward * 2);
            behind.LocalScale = new Vector3(2);
            door.With(
                new AreaBasedTransparentDoor
                {
                    meshRenderer = door.Renderer,
                    transparencyChangeSpeed = 4,
                    distanceCheckAreas = [behind.SceneObject.Add<DistanceCheckArea>()],
                }
            );
        });
        var look = game.Find<MeshRenderer>("Panel");

        game.Player.StandAt(Vector3.Forward * 2.5f).Wait(0.5f);
        // A fully faded door is no longer drawn at all, so ForceRenderingOff marks the end of the
        // fade. The second half shows that leaving the area reverses it.
        Assert.True(look.ForceRenderingOff);
        game.Player.StandAt(Vector3.Zero).Wait(0.5f);
        Assert.False(look.ForceRenderingOff);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Anything_but_food_breaks_the_greenhouse_glass(bool isFood, int expected)
    {
        using var game = new Bench(
            () =>
                Prop.Named("Greenhouse")
                    .With(pane =>
                        pane.With(
                            new GreenhouseGlassLogic
                            {
                                _collider = pane.SceneObject.Add(new BoxCollider { Size = new(1, 2, 0.05f) }),
                                _animator = pane.SceneObject.Add<Animator>(),
                                staticGlass = pane.Point("Whole").SceneObject,
                                brokenGlass = pane.Point("Shards").SceneObject,
                            }
                        )
                    ),
            distance: 2
        );
        var (pane, breaks) = (game.Find<GreenhouseGlassLogic>(), 0);
        game.Hub.OnGreenhouseGlassBroken += () => breaks++;

        // Both missiles have the same shape, mass and speed, so the Food tag is the only
        // difference between the cases.
        Hurl(game, isFood ? Brick().Tagged<Food>() : Brick());
        game.RunSeconds(3);

        Assert.Equal(expected, breaks);
        // Broken glass ends with the whole pane object inactive, while glass hit by food stays
        // active. Comparing with isFood covers both cases.
        Assert.Equal(isFood, pane.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void The_peephole_shows_only_while_the_cat_stands_at_it_and_looks_through()
    {
        using var game = new Bench(
            () =>
                Prop.Named("Peephole")
                    .With(scope => scope.Point("Lens").SceneObject.Add(new Camera { Target = new RenderTexture(8, 8) }))
                    .Tagged<DistanceCheckArea>()
                    .With(new ViewScope { _renderTexture = new RenderTexture(8, 8) }),
            distance: 2
        );
        var scope = game.Find<ViewScope>();
        var fader = game.Find<Fader>();

        // Standing at the peephole switches the view type by itself. Whether the scope is active
        // depends on the viewing direction as well, so the turns change only IsViewScopeActive.
        game.Player.StandAt(Vector3.Forward * 2).Wait(0.3f);
        Assert.Equal(ViewType.ViewScope, fader.CurrentViewType);
        game.Player.Turn(25);
        Assert.False(scope.IsViewScopeActive);
        game.Player.Turn(-10);
        Assert.True(scope.IsViewScopeActive);
        game.Player.StandAt(Vector3.Zero).Wait(0.3f);
        Assert.Equal(ViewType.ViewRegular, fader.CurrentViewType);
    }

    [Fact]
    public void The_pass_opens_the_shaft()
    {
        using var game = new CatGame(scene => scene.Put(ShaftDoors.Shaft(), 0f, 0f, 2f));
        var shaft = game.Scene.Require<ShaftDoor>();
        // The key has to be picked up before the lock is used, and the wait gives the door time to
        // open. The walk from 1.5 to 2.5 then passes the shaft's position at 2, so a closed door
        // would block it.
        game.Player.StandBy(shaft._key).Interact().StandAt(new(0.4f, 0f, 1.4f)).Interact(shaft.Lock).Wait(1.5f);
        game.Player.WalkAlong(new Vector3(0f, 0f, 1.5f), new Vector3(0f, 0f, 2.5f));
    }

    private static Prop Brick() =>
        Prop.Named("Brick").Looks(Shapes.Box(0.1f, 0.08f, 0.1f), Palette.Brick).Body(mass: 1);

    /// <summary>
    /// Spawns the missile at z 1.3 and height 0.5, flying forward at 5 units per second. A target
    /// at distance 2 is 0.7 away and is reached in about 0.14 seconds, so gravity hardly lowers the
    /// path. Use x to keep successive missiles apart.
    /// </summary>
    private static void Hurl(Bench game, Prop missile, float x = 0)
    {
        game.Scene.Spawn(missile, new(x, 0.5f, 1.3f), Quaternion.Identity);
        missile.Rigidbody.Velocity = Vector3.Forward * 5;
    }
}
