/*
 * Plays the tasks behind the house and on the roofs. BackyardStep picks an action by task name,
 * and several actions build on shared moves: ClimbToTheTreeHouse is the first leg of the way to
 * the nest and the chimney, and Shoot serves the targets, the clay ducks, the panes and the
 * smoker. Where a task needs several things, Until is given the task, the things and the action
 * for one of them. Splitting the log goes through Claw, which the yard's steps use too.
 */
using Housecat.Content.Locations.Outside;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Paints;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Props.Woodcutting;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.Outside;

// The side tasks of the backyard, the roofs and the street's far pavement.
internal sealed partial class OutsideWalkthrough
{
    private Action? BackyardStep(QuestTask task) =>
        task.TaskName switch
        {
            "Climb to the tree house" => () => ClimbToTheTreeHouse(),
            "Visit the bird's nest" => () => ClimbToTheTreeHouse().WalkAlong(Back(3.28f, 4), Back(3.28f, 6.4f)),
            "Rob the nest" => () => Hurl(The<NestEggTag>(), Back(6, 8)),
            "Sit on the chimney" => () => ClimbToTheChimney(),
            "Hit three targets" => () => Until(task, All<SlingshotTargetTag>(), target => Shoot(target)),
            "Smash the clay ducks" => () => Until(task, All<ClayDuckTag>(), duck => Shoot(duck)),
            "Unblock the drainpipe" => UnblockTheDrainpipe,
            "Raid the parcel locker" => RaidTheLocker,
            "Blow five dandelions" => () => Until(task, All<Dandelion>(), Blow),
            "Break into the greenhouse" => BreakIntoTheGreenhouse,
            "Air the greenhouse" => () =>
                Until(task, All<GreenhouseGlassTargetTag>().Reverse(), target => Shoot(target)),
            "Dig up the dog's hoard" => () => DigUp(Thing(Backyard.Hoard), task),
            "Split the log" => () => SplitTheLog(task),
            "Take a selfie" => () => Take(Thing("Instant camera")).Squeeze(0.3f),
            "Bring a pigeon home" => () => BringAPigeonHome(task),
            "Put the smoker off his habit" => () => Shoot(In("Street", 12.7f, 0.5f, y: 0.7f)),
            "Spray every wall" => SprayEveryWall,
            "Find blue fish 14" => () => EatFish(task, 14, ClimbToTheChimney()),
            "Find blue fish 15" => () => EatFish(task, 15, ClimbTheDrum()),
            _ => null,
        };

    private Vector3 Back(float x, float z) => In("Backyard", x, z);

    private TestPlayer ClimbToTheTreeHouse() =>
        Player.StandAt(Back(4.4f, 3.3f)).Face(Back(0, 3.3f)).ClimbTo(Houses.GarageRoof).WalkTo(Back(3, 3.3f));

    private TestPlayer ClimbToTheChimney() =>
        ClimbToTheTreeHouse()
            .WalkAlong(Back(3, -1), Back(4.4f, -2.9f))
            .Face(Houses.ChimneyTop)
            .ClimbTo(Houses.Ridge)
            .WalkTo(Houses.ChimneyTop, within: 0.75f)
            .JumpTo(Houses.ChimneyTop + Vector3.Left * 0.2f);

    private TestPlayer ClimbTheDrum() =>
        Player
            .StandAt(In("Lost property", 2.5f, 0.5f))
            .JumpTo(In("Lost property", 3.1f, 0.42f))
            .JumpTo(In("Lost property", 3.52f, 0.35f));

    /// <summary>
    /// Checks the state on both sides of the move: the pipe must not be activated before the marker
    /// is used, and afterwards the paw must be empty, the marker within 0.05 of its fly target and
    /// the thrown body near height zero.
    /// </summary>
    private void UnblockTheDrainpipe()
    {
        var pipe = Game.Scene.Require<SpringSocketThrower>();
        Player.StandAt(In("Passage", 0.8f, 3.4f)).Wait(1);
        Check(!pipe.IsActivated);
        Use(pipe._pigeonMarker.SceneObject).Hold(Key.S, 0.3f).Wait(3);
        Check(Held is null);
        Check(Vector3.Distance(pipe._pigeonMarker.Transform.Position, pipe._flyTarget.Position) < 0.05f);
        Check(pipe.RigidbodyToThrow.Transform.Position.Y is > -0.01f and < 0.1f);
    }

    private void RaidTheLocker()
    {
        var locker = Game.Scene.Require<TransitionDoor>();
        Unlock(Take(The<KeyCardTag>()), locker._attacher!.SceneObject);
        // The fish is found as the edible nearest to the locker, so other food placed closer would
        // be taken instead.
        var fish = Game
            .Scene.FindAll<Edible>()
            .MinBy(food => Vector3.Distance(food.Transform.Position, locker.Transform.Position))!;
        Player.StandAt(In("Passage", 0.8f, 1.6f)).Wait(1);
        Use(fish.SceneObject);
    }

    private void Blow(SceneObject flower) => Player.StandBy(flower, distance: 0.35f).Hit();

    /// <summary>Draws the nearest slingshot, and moves the view until its marker is on the target.</summary>
    private void Shoot(Spot target)
    {
        var aim = target.Centre;
        // Nearest to the target, not to the player.
        var slingshot = Game
            .Scene.FindAll<Slingshot>()
            .MinBy(found => Vector3.Distance(found.Transform.Position, aim))!;
        // Away points level from the target to the post, so the slingshot stands between player
        // and target. With the target at (0, 1, 5) and the post at the origin, away is (0, 0, -1)
        // and the player stands at z = -0.42.
        var (post, away) = (slingshot.Transform.Position, (slingshot.Transform.Position - aim).WithY(0).Normalized);
        Player.StandAt(post + away * 0.42f).Wait(1).Interact(slingshot.SlingSurface);
        // Backing off past 0.85 from the post stretches the sling before any aiming.
        Player.HoldUntil(Key.S, () => Vector3.Distance(Player.Position, post) > 0.85f).Wait(0.5f);

        // The sling is in the right paw.
        Player.StandAt(Player.Position - Player.Eyes.Right * 0.1f);
        // Each pass turns by a third of the remaining error, at most 3 degrees: an error of 12
        // degrees asks for the full 3, one of 6 for 2. The two axes pass their bearings in
        // opposite order; swapping either pair would reverse that turn.
        for (var tries = 0; tries < 40; tries++)
        {
            var (marked, wanted) = (Bearing(slingshot.hitFx.Transform.Position), Bearing(aim));
            Player
                .Turn(
                    Math.Clamp(Scalar.DeltaAngle(wanted.Y, marked.Y) / 3, -3, 3),
                    Math.Clamp(Scalar.DeltaAngle(marked.X, wanted.X) / 3, -3, 3)
                )
                .Wait(0.1f);
        }
        Player.Drop();

        // Measured from the release point, not from the eyes, so marker and target are compared as
        // seen from the sling.
        Vector3 Bearing(Vector3 point) => Quaternion.LookRotation(point - slingshot.ReleaseTarget.Position).EulerAngles;
    }

    private void BreakIntoTheGreenhouse()
    {
        var door = The<GreenhouseGlassTag>();
        // Picks the pot by place, within 0.3 of a fixed point; First throws if no breakable stands
        // there.
        Take(
            Game.Scene.FindAll<Breakable>()
                .First(pot => Vector3.Distance(pot.Transform.Position, Back(3.7f, 10.3f)) < 0.3f)
                .SceneObject
        );
        Player.StandAt(Back(2.8f, 9.6f)).LookAt(door).Throw();
        Game.Expect("Break into the greenhouse");
        Player.WalkTo(Back(2.8f, 11.6f));
    }

    /// <summary>
    /// The standing and aiming points are in the axe's own space, so they follow it wherever it
    /// lies. Claw keeps the button down while the player looks up and walks forward, with 2 seconds
    /// allowed for the split.
    /// </summary>
    private void SplitTheLog(QuestTask task)
    {
        var axe = The<AxeLogic>().Transform;
        Claw(
            axe.TransformPoint(Vector3.Back * 0.42f),
            axe.TransformPoint(Vector3.Up * 0.3f),
            () => Player.Turn(0, up: 10).HoldUntil(Key.W, () => task.IsCompleted, withinSeconds: 2)
        );
    }

    private void BringAPigeonHome(QuestTask task)
    {
        var pigeon = The<PigeonTag>();
        Player.StandAt(pigeon.Transform.TransformPoint(Vector3.Back * 1.6f)).Wait(1).WalkTo(pigeon, within: 0.5f);
        Use(pigeon).WalkTo(In("Street", 10.5f, 4));
        Carry(task, In("Street", 10.5f, 9));
    }

    /// <summary>
    /// Paint is taken once for the whole round; the loop doesn't look at the task, so it visits
    /// each tagged wall.
    /// </summary>
    private void SprayEveryWall()
    {
        Take(The<PaintGraffiti>());
        foreach (var wall in All<PaintWallTag>())
            Player.StandAt(wall.Transform.TransformPoint(Vector3.Back * 0.9f)).LookAt(wall).Squeeze(1.5f);
    }
}
