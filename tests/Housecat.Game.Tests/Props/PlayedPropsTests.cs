/*
 * Plays with props the cat can hit, throw, draw or squeeze, and checks both the physical result
 * and the events that the hub or the prop raises. Each test hands Bench a factory that builds the
 * prop with its companions, acts through the player and lets simulated time pass before asserting.
 * Where events matter, counters are subscribed before the action, so that a missing report and a
 * doubled one both fail. The door tests share ThrowAt for their throws.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Dynamite;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.Props.Trash;
using Housecat.Game.Props.Woodcutting;
using Housecat.Game.World.Areas;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public class PlayedPropsTests
{
    [Fact]
    public void A_hit_sends_an_egg_off_a_stool_and_the_hub_reports_it_once_also_after_a_reload()
    {
        // The egg is placed at 0.4 m, the height of the stool's box, so that a hit has a drop to
        // send it down.
        using var game = new Bench(
            () =>
                Prop.Named("Stool")
                    .Looks(new Model().Solid(Shapes.Box(0.14f, 0.4f, 0.14f), Palette.Oak))
                    .Fixed()
                    .With(stool => Eggs.Egg().Under(stool, Vector3.Up * 0.4f)),
            distance: 0.35f
        );
        var (breaks, splashes) = (0, 0);
        game.Hub.OnBreakableBreak += _ => breaks++;
        game.Hub.OnButcherEggCollidersHitted += _ => splashes++;

        // The counters live across both visits, so the totals must read 1 and 1, then 2 and 2
        // after the reload. That holds only if the hub keeps its subscribers through a reload. The
        // egg is looked up anew each time, because the earlier one is broken.
        for (var visit = 1; visit <= 2; visit++)
        {
            var egg = game.Settled().Find<Breakable>();
            game.Player.LookAt(egg).Hit().Wait(1.5f);

            Assert.Equal((visit, visit), (breaks, splashes));
            Assert.False(egg.SceneObject.IsActiveSelf);
            // The pieces must have left the egg's hierarchy, because the egg object is inactive by
            // now and would take any piece still under it out of sight.
            Assert.All(
                egg._partsOfBreakable,
                part => Assert.True(part.IsActiveAndEnabled && part.Transform.Parent is null)
            );
            game.Reload();
        }
    }

    [Fact]
    public void Thrown_things_batter_a_door_down_once_that_is_allowed()
    {
        using var game = new Bench(() =>
            Prop.Named("Room")
                .With(room =>
                {
                    BatteredDoors.Boarded().Under(room, Vector3.Forward * 0.8f);
                    Prop.Named("Brick")
                        .Looks(Shapes.Box(0.1f, 0.08f, 0.1f), Palette.Brick)
                        .Body(mass: 1)
                        .Grabbable()
                        .Under(room);
                })
        );
        var (door, brick) = (game.Find<KillableDoor>(), game.Find<Rigidbody>("Brick"));
        var (hits, kills) = (new List<bool>(), 0);
        door.OnHit += (_, isKilled) => hits.Add(isKilled);
        game.Hub.OnKillableDoorKilled += _ => kills++;

        // Blow 0 lands while hits are not allowed and must leave no entry. Blows 1 to 3 are then
        // recorded as false, false, true: the third permitted one kills the door.
        for (var blow = 0; blow < 4; blow++)
        {
            door.CanBeHitted = blow > 0;
            ThrowAt(game, brick, door);
        }

        Assert.Equal([false, false, true], hits);
        Assert.Equal(1, kills);
        // Walking on checks that the fallen door no longer bars the way, before its renderers are
        // checked to be gone.
        game.Player.Wait(1).StandAt(Vector3.Zero).WalkTo(Vector3.Forward * 2.5f, withinSeconds: 5);
        Assert.Empty(door.GetAllInChildren<MeshRenderer>());
    }

    [Fact]
    public void The_hammer_fells_a_door_at_the_first_blow()
    {
        using var game = new Bench(
            () => BatteredDoors.Boarded().With(door => BatteredDoors.Hammer().Under(door, Vector3.Back)),
            distance: 1.6f
        );
        var door = game.Find<KillableDoor>();
        door.CanBeHitted = true;

        ThrowAt(game, game.Find<KitchenHummer>(), door);

        // One throw is enough here, where the brick needs three permitted ones; the disabled
        // collider shows that the door has given way.
        Assert.False(door.Colliders[0].Enabled);
    }

    [Fact]
    public void Dynamite_lights_when_taken_blows_its_neighbour_away_and_comes_back_in_its_crate()
    {
        using var game = new Bench(
            () => Dynamite.Crate(sticks: 1).With(crate => BatteredDoors.Hammer().Under(crate, new(0.5f, 0, -0.3f))),
            distance: 0.5f
        );
        // Both positions are noted before anything moves: the stick has to come back to its own,
        // the hammer has to end up away from its own.
        var (stick, hammer) = (game.Find<DynamiteLogic>(), game.Find<KitchenHummer>().Transform);
        var (home, hammerHome) = (stick.Transform.Position, hammer.Position);
        var blasts = 0;
        game.Hub.OnBreakableBreak += _ => blasts++;

        game.Player.Interact(stick).Drop().Wait(1);
        // The fuse is bounded on both sides: no blast in the first second after the drop, then one
        // within the next 1.5 seconds.
        Assert.Equal(0, blasts);
        game.RunUntil(() => blasts == 1, withinSeconds: 1.5f);
        game.RunSeconds(2);
        Assert.True(Vector3.Distance(hammer.Position, hammerHome) > 0.3f);
        Near.Equal(home, stick.Transform.Position, metres: 0.02f);

        // This time it goes off in the paw.
        game.Player.Interact(stick);
        game.RunUntil(() => blasts == 2, withinSeconds: 3);
        game.RunSeconds(2);
        // The blast must also free the paw, or the stick would still count as grabbed after
        // returning to its crate.
        Assert.False(stick._surfaceMarker.IsGrabbed);
        Near.Equal(home, stick.Transform.Position, metres: 0.02f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_slingshot_is_drawn_and_breaks_the_glass_that_its_marker_is_on(bool byClaws)
    {
        using var game = new Bench(
            () =>
                SlingshotRange
                    .Slingshot()
                    .With(post => FixtureProps.GlassPane(2, 1.6f).Under(post, Vector3.Forward * 2)),
            distance: 0.42f
        );
        var (slingshot, pane) = (game.Find<Slingshot>(), game.Find<Breakable>());
        // The starting values lie about 1.73 m apart, so if neither a draw nor a hit replaces
        // them, the 0.15 m comparison below fails instead of passing by chance.
        var (aimedAt, hitAt) = (Vector3.Zero, Vector3.One);
        game.Hub.OnSlingshotHit += (_, _, hit) => hitAt = hit.Point;

        game.Player.LookAt(slingshot.SlingSurface);
        // With claws the grip lasts as long as the button is held, so the draw has to run inside
        // Holding and letting the button go fires. With the paw, Interact takes the sling and Drop
        // fires it.
        if (byClaws)
            game.Player.Holding(MouseButton.Right, Draw);
        else
        {
            game.Player.Interact();
            Draw();
            game.Player.Drop();
        }
        game.RunSeconds(2);

        Assert.True(pane.IsBreaked);
        Near.Equal(aimedAt, hitAt, metres: 0.15f);
        // After the shot the sling has to be back at its resting place, within 2 cm.
        Near.Equal(slingshot.ReleaseTarget.Position, slingshot.SlingTarget.Position, metres: 0.02f);

        // Waits for the grip, backs away until the sling is drawn past -0.05 on Z, and pauses so
        // that the aim settles. The marker's place is stored here, before the release, to be
        // compared with the point of impact.
        void Draw()
        {
            game.RunUntil(() => slingshot.SlingSurface.IsGrabbed, withinSeconds: 1);
            game.Player.HoldUntil(Key.S, () => slingshot.SlingTarget.Position.Z < -0.05f).Wait(0.5f);
            Assert.True(slingshot.LineRenderer!.Enabled);
            aimedAt = slingshot.hitFx.Transform.Position;
        }
    }

    [Fact]
    public void The_claws_swing_the_axe_through_a_log_that_the_loose_axe_does_not_split()
    {
        using var game = new Bench(Woodcutting.AxeAndLog, distance: 0.42f);
        var (axe, log) = (game.Find<AxeLogic>(), game.Find<Breakable>());
        var (body, home) = (axe.Require<Rigidbody>(), axe.Transform.Position);
        // Flung forward with nobody holding it, the axe must leave the log whole.
        body.Velocity = new Vector3(0, 1, 3);
        game.RunSeconds(1.5f);
        Assert.False(log.IsBreaked);

        // The free flight has displaced the axe and may have moved the log, so both are set up
        // again, 0.45 m apart, before the swing.
        axe.Transform.SetPose(home, Quaternion.Identity);
        log.Transform.SetPose(home + Vector3.Forward * 0.45f, Quaternion.Identity);
        game.Player.Wait(0.5f)
            .LookAt(axe.Transform.TransformPoint(Vector3.Up * 0.3f))
            .Holding(
                MouseButton.Right,
                () =>
                {
                    game.RunUntil(() => axe._surfaceMarker.IsGrabbed, withinSeconds: 1);
                    // No assertion follows the swing; the test rests on the log breaking within
                    // these two seconds.
                    game.Player.Turn(0, up: 10).HoldUntil(Key.W, () => log.IsBreaked, withinSeconds: 2);
                }
            );
    }

    [Fact]
    public void Each_squeeze_of_the_nail_gun_sticks_one_nail_in_the_board_and_the_oldest_is_reused()
    {
        using var game = new Bench(
            () => NailGuns.NailGun().With(set => NailGuns.Dartboard().Under(set, new(0, 0.35f, 0.6f))),
            distance: 0.45f
        );
        var board = game.Find<BoxCollider>("Dartboard");
        var scores = 0;
        game.Hub.OnDartInTarget += () => scores++;

        // The trigger is held for a whole second, yet one nail and one score are expected: a long
        // squeeze is still a single shot.
        game.Player.Interact(game.Find<NailGun>()).LookAt(board).Wait(0.3f).Squeeze(1).Wait(0.3f);
        Assert.Single(board.GetAllInChildren<Nail>());
        Assert.Equal(1, scores);

        // Seven more shots bring the scores to eight while six nails remain in the board, so the
        // last two shots must have taken nails that were already stuck there.
        for (var shot = 0; shot < 7; shot++)
            game.Player.Squeeze(0.2f).Wait(0.3f);
        Assert.Equal(6, board.GetAllInChildren<Nail>().Length);
        Assert.Equal(8, scores);
    }

    [Fact]
    public void A_nail_gun_that_is_dropped_while_squeezed_lets_its_trigger_up()
    {
        using var game = new Bench(NailGuns.NailGun, distance: 0.45f);

        // The drop happens inside Holding, while the button is still down, so the trigger has to
        // come up because the gun left the paw and not because the button was let go.
        game.Player.Interact(game.Find<NailGun>())
            .Holding(MouseButton.Right, () => game.Player.Wait(0.3f).Drop())
            .Wait(0.5f);

        Assert.False(game.Find<ButtonAngular>().IsPressed);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_trash_can_reports_only_trash(bool isTrash, int expected)
    {
        using var game = new Bench(
            () =>
                TrashCans
                    .TrashCan(height: 0.18f)
                    .With(can =>
                    {
                        var tin = Prop.Named("Tin")
                            .Looks(Shapes.Cylinder(0.03f, 0.07f), Palette.Steel)
                            .Body(mass: 0.5f)
                            .Grabbable()
                            .Under(can, new(0.25f, 0, -0.2f));
                        // The tag is the one difference between the two cases; tin, can and throw
                        // are the same.
                        if (isTrash)
                            tin.Tagged<TrashTag>();
                    }),
            distance: 0.4f
        );
        var (tin, reports) = (game.Find<Rigidbody>("Tin"), 0);
        game.Hub.OnButcherSurfaceTrashed += _ => reports++;

        game.Player.Interact(tin).LookAt(new Vector3(-0.1f, 0.38f, 0.4f)).Wait(0.3f).Drop().Wait(1);

        // Asserted in both cases, so that zero reports for the untagged tin cannot be explained by
        // its having missed the can.
        Assert.Single(game.Find<TrashCanArea>().ObjectsInArea);
        Assert.Equal(expected, reports);
    }

    /// <summary>
    /// Fetches the missile from wherever the last throw left it, goes back to the origin and throws
    /// at a point 0.5 m above the target's own position. The closing wait covers flight and impact,
    /// so a caller may check the result or throw again at once.
    /// </summary>
    private static void ThrowAt(Bench game, Component missile, Component target) =>
        game
            .Player.StandBy(missile)
            .Interact()
            .StandAt(Vector3.Zero)
            .LookAt(target.Transform.Position + Vector3.Up * 0.5f)
            .Throw()
            .Wait(1.5f);
}
