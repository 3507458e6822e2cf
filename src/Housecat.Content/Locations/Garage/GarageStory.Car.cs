/*
 * Tells the car's three chapters: its repair, its trimming and the drive that wrecks it. Most
 * errands here end in Repairs, which first passes the errand to Counts and then adds a point that
 * does the same repair after a load. Counts gives the progress award when the errand is done and
 * adds a point that restores the count later. One repair therefore leaves two points, such as
 * "Bolt it tight: counted" and "Bolt it tight: done". Both names come from the task's name, so two
 * errands with the same name would get the same point names.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.Cars;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Cars;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Cars;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Quests.Tasks.Zones;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Garage;

// The car: mended, smartened up, and wrecked.
public static partial class GarageStory
{
    /// <summary>
    /// The repair kit stays hidden until this phase, because a repair can be done just once in a
    /// visit and one made too early could not be repeated for its errand. The point given to
    /// Repairs has to match its task: the hoist's task and point share EngineLiftTag, and the
    /// wheel's share WheelTag. Hints may use a tag of their own, as AxleHintTag does, to show both
    /// the part and the spot it goes to. The three hammer blows are in the text but not in a Times
    /// call, so the errand ends when TaskCarDentFix says so.
    /// </summary>
    private static void MendTheCar(Story story) =>
        story.Phase(
            "It's time to fix it",
            CatPersona.FluffyTamsel,
            "Tamsel calling! He has been staring at that car for three years, and we have never had a ride. He has left his tools out. How hard can it be?",
            [
                Revealing<RepairKitTag>(story, "Repair kit out"),
                .. Paying(
                    chapter: 9,
                    new Errand("Pump up the tyre", new TaskInflateTire { _tireTag = typeof(TireTag) })
                        .Shown(TaskIcons.Wheel, "The car's flat wheel ought to meet the pump, under the window.")
                        .Hint<PumpHintTag>()
                        .Repairs(story, new ScenePointInflateTire()),
                    new Errand("Knock out the dent", new TaskCarDentFix())
                        .Shown(TaskIcons.Hammer, "The car's tail has a dent. Throw the hammer at it, three times!")
                        .Hint<DentHintTag>()
                        .Repairs(story, new ScenePointCarDentFix()),
                    new Errand("Lower the engine", new TaskChangeControllerState { _typeTag = typeof(EngineLiftTag) })
                        .Shown(TaskIcons.Car, "It hangs from the yellow hoist. It ought to be in the car.")
                        .Hint<EngineLiftTag>()
                        .Repairs(
                            story,
                            new ScenePointUpdatePhysicController { _controllerTags = [typeof(EngineLiftTag)] }
                        )
                        .Cheers("An engine, where an engine goes. He thinks he did it himself."),
                    // The fourth and fifth tasks follow the first on the folded watch, so the wheel's steps show in
                    // turn.
                    new Errand("Put the wheel on", new TaskAttachWheel { _wheelTag = typeof(WheelTag) })
                        .Shown(TaskIcons.Wheel, "The car stands on three, and now the fourth is nice and fat.")
                        .Hint<AxleHintTag>()
                        .Repairs(
                            story,
                            new ScenePointUpdateAttacherHologram { _attacherHologramTags = [typeof(WheelTag)] }
                        ),
                    new Errand("Bolt it tight", new TaskScrewInWheelBolts())
                        .Shown(TaskIcons.Spanner, "A wheel without bolts is a hoop. There's a screw gun on the bench.")
                        .Hint<BoltsHintTag>()
                        .Repairs(story, new ScenePointWheelBolts())
                ),
            ]
        );

    /// <summary>
    /// Plate and mirror each have two tags. The task follows the loose part from the attic's rack,
    /// while the point works on the attacher on the car, so swapping the two would leave the point
    /// without its target. Painting asks for two doors with Times(2) but is one errand, and so adds
    /// one step to the car's progress, not two. Its task and its point both find the doors by
    /// CarDoorTag. Like the repair kit, the trim kit is revealed by the phase's first entry.
    /// </summary>
    private static void SmartenTheCar(Story story) =>
        story.Phase(
            "Spit and polish",
            CatPersona.SweetyOrmily,
            "Ormily, darling. I am not being seen in THAT. Grey doors, no mirror, and is that a plank on the boot? Make it pretty, and I'll bring the sardines.",
            [
                Revealing<TrimKitTag>(story, "Trim kit out"),
                .. Paying(
                    chapter: 11,
                    new Errand("Fit the number plate", Unlocking<LoosePlateTag>())
                        .Shown(TaskIcons.Car, "It's among the spares, upstairs. The car's nose looks naked.")
                        .Hint<PlateHintTag>()
                        .Repairs(
                            story,
                            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(LicensePlateTag)] }
                        ),
                    new Errand("Fit the mirror", Unlocking<LooseMirrorTag>())
                        .Shown(TaskIcons.Car, "Among the spares, too. Ormily wants to see herself in it.")
                        .Hint<MirrorHintTag>()
                        .Repairs(
                            story,
                            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(SideMirrorTag)] }
                        ),
                    new Errand("Saw off the spoiler", new TaskSawOffSpoiler())
                        .Shown(TaskIcons.Saw, "The plank on the car's boot has to go. Clamp the saw, push its handle.")
                        .Hint<SpoilerHintTag>()
                        .Repairs(story, new ScenePointSawOffSpoiler()),
                    new Errand("Mend the glove box", new TaskFixGloveBox())
                        .Shown(
                            TaskIcons.Spanner,
                            "Two screws are loose in the car. The blue toolbox has a screwdriver."
                        )
                        .Hint<GloveBoxHintTag>()
                        .Repairs(story, new ScenePointGloveBoxFix()),
                    new Errand("Paint the doors", new TaskPaintableProgress { _needToPaintTags = [typeof(CarDoorTag)] })
                        .Shown(TaskIcons.Brush, "Two of the car's are grey. The green rack has a better idea.")
                        .Times(2)
                        .Hint<CarPaintHintTag>()
                        .Repairs(
                            story,
                            new ScenePointCompletePaintableDetector { _paintableTags = [typeof(CarDoorTag)] }
                        )
                ),
            ]
        );

    /// <summary>
    /// The street's point is made by the caller and handed in, and the last errand sets it, so
    /// leaving on foot is what opens the next place on the map. The phase also leans on WinTheKey,
    /// since the car's key comes out of the gym's dummy.
    /// </summary>
    private static void DriveOff(Story story, ScenePoint streetOnTheMap)
    {
        // The crash plays out by itself when the car is started, so this point is set with atOnce:
        // false and wrecks the car again after a load.
        var wrecked = story.Point("Car wrecked", new ScenePointCarCrash());
        // Set without atOnce: false, unlike its neighbours, because the key has to appear the
        // moment the car has crashed. "Leave on foot" needs it, and could not be done if it came
        // with the next load.
        var keyDown = story.Point("Street key down", Showing<StreetKeyTag>());
        // The player opens this lock with the key, so here too the point serves later loads.
        var wayOut = story.Point(
            "Way to the street open",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(StreetLockTag)] }
        );
        // The handbrake stands outside Paying, so it brings no pay, and has neither text nor hint,
        // as there is nothing for the player to do. It uses Counts instead of Repairs because it
        // adds a step without mending anything that would need doing again. With it eleven errands
        // count towards the car: five in MendTheCar, five in SmartenTheCar and this one. Adding or
        // dropping one changes that sum, so look at GarageStory.CarSteps, which the scene gives to
        // the car, at the same time.
        story.Phase(
            "Let's go!",
            CatPersona.FluffyTamsel,
            "Tamsel again, and we are all waiting outside! You have the car, you have the key, and the street is right behind that gate. Drive!",
            [
                // The last step, so that the car can't be started before it is asked for.
                new Errand("Release the handbrake", new TaskLevelStart()).Counts(story),
                .. Paying(
                    chapter: 12,
                    new Errand("Start the car", new TaskStartCar())
                        .Shown(TaskIcons.Key, "The key is in the gym's ring, and the car is waiting. Get in!")
                        .Hint<IgnitionHintTag>()
                        .Sets(wrecked, atOnce: false)
                        .Sets(keyDown)
                        .Cheers("Nobody opened the gate. But the bang shook a key off the rafters!"),
                    new Errand("Leave on foot", Unlocking<StreetKeyTag>())
                        .Shown(TaskIcons.Door, "The green cat door wants a key that nobody has seen for years.")
                        .Hint<WayOutHintTag>()
                        .Sets(wayOut, atOnce: false)
                        .Sets(streetOnTheMap, atOnce: false)
                        .Cheers("The garage will never be the same. Next: the great outdoors!")
                ),
            ]
        );
    }

    /// <param name="result">Does the repair again after each load.</param>
    private static Errand Repairs(this Errand errand, Story story, ScenePoint result) =>
        errand.Counts(story).Sets(story.Point($"{errand.Task.TaskName}: done", result), atOnce: false);

    /// <summary>The award counts the step now, and the point after each load.</summary>
    private static Errand Counts(this Errand errand, Story story) =>
        errand
            .Then(new AwardCarRepairProgression())
            .Sets(story.Point($"{errand.Task.TaskName}: counted", new ScenePointCarRepairProgression()), atOnce: false);
}
