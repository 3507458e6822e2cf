/*
 * Sets up the garage scene with a car, its tools and a list of side tasks, and gives tests short
 * ways to work on them. Build lays out the props, while Quests makes the tasks and enters each in
 * a dictionary by its type. The constructor shares that dictionary between the quest factory and
 * IsDone, so a test can ask after a task without searching the scene. A test usually calls Take to
 * fetch a tool, At to stand by the car and Offer to bring the tool's tip to its target.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Paints;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Cars;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Cars;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Props;

/// <summary>
/// The cat beside the car, whose set stands at <see cref="Bay"/>, with its tools laid out and a side task for each
/// repair.
/// </summary>
internal sealed class CarGame(Dictionary<Type, QuestTask> tasks)
    : CatGame(Build, SceneType.GrannyGarageScene, quests: () => [Quests(tasks)])
{
    public static readonly Vector3 Bay = new(0f, 0f, 5f);

    /// <summary>
    /// The empty dictionary made here is filled by Quests when the scene's quests are built.
    /// </summary>
    public CarGame()
        : this([]) { }

    public CarLogic Car => Scene.Require<CarLogic>();

    /// <summary>
    /// Throws for a task type that Quests did not add.
    /// </summary>
    public bool IsDone<T>() => tasks[typeof(T)].IsCompleted;

    /// <summary>Stands at a point given in the car's space.</summary>
    public TestPlayer At(float x, float z, float y = 0f) => Player.StandAt(Bay + new Vector3(x, y, z));

    public void Take(string name)
    {
        var thing = this.Thing(name);
        var place = thing.Transform.Position with { Y = 0f };
        // Stands 0.6 beyond the thing, on the side away from the car, so that the cat faces both.
        // For the screw gun at (-2, 1) the way out from the bay is (-2, -4), which puts the cat at
        // about (-2.27, 0.46).
        Player.StandAt(place + (place - Bay).Normalized * 0.6f).Interact(thing.SceneObject);
        Assert.Equal(name, this.Held?.SceneObject.Name);
    }

    /// <summary>Moves the aim until the held tool's tip, which is off to one side, is on the target.</summary>
    public void Offer(Vector3 target)
    {
        var tip = this.Held!.GetInChildren<YieldingTip>()!.Transform;
        var aim = target;
        for (var attempt = 0; attempt < 4; attempt++)
        {
            Player.LookAt(aim).Wait(0.15f);
            // Shifts the aim by 70% of the tip's miss, measured across the line of sight, since
            // turning the head cannot mend the depth. If the tip follows the aim fully, a miss of
            // 0.1 shrinks to 0.03, then 0.009, then 0.0027 at the fourth look. The wait lets the
            // tool catch up before it is measured again.
            aim += Vector3.ProjectOnPlane(target - tip.Position, Player.Eyes.Forward) * 0.7f;
        }
    }

    public void Restart()
    {
        Reload();
        Player.Ready().Land().Wait(4f);
    }

    private static void Build(Scene scene)
    {
        // The four repairs match the four Repair calls in Quests, which must be kept in step with
        // this number.
        scene.Spawn(MechanicsCar.Roadster(repairs: 4), Bay, Quaternion.Identity);
        scene.Put(Screwdrivers.ScrewGun(), -2f, 0.01f, 1f);
        scene.Put(Screwdrivers.Screwdriver(), -1f, 0.01f, 1f);
        scene.Put(CarPaints.SprayPaint(), 1f, 0.01f, 1f);
        scene.Put(CarPaints.CarBrush(), 2f, 0.01f, 1f);
    }

    private static QuestContainer Quests(Dictionary<Type, QuestTask> tasks)
    {
        var quests = QuestContainer.Create(SceneType.GrannyGarageScene, isStory: false);
        Add(new TaskInflateTire { _tireTag = typeof(TireTag) }, new ScenePointInflateTire());
        Add(
            new TaskAttachWheel { _wheelTag = typeof(WheelTag) },
            new ScenePointUpdateAttacherHologram { _attacherHologramTags = [typeof(WheelTag)] }
        );
        Repair(new TaskScrewInWheelBolts(), new ScenePointWheelBolts());
        Repair(new TaskCarDentFix(), new ScenePointCarDentFix());
        Repair(new TaskSawOffSpoiler(), new ScenePointSawOffSpoiler());
        Repair(new TaskFixGloveBox(), new ScenePointGloveBoxFix());
        Add(
            new TaskChangeControllerState { _typeTag = typeof(EngineLiftTag) },
            new ScenePointUpdatePhysicController { _controllerTags = [typeof(EngineLiftTag)] }
        );
        Add(
            new TaskPaintableProgress { _needToPaintTags = [typeof(CarDoorTag)], SubTaskCount = 2 },
            new ScenePointCompletePaintableDetector { _paintableTags = [typeof(CarDoorTag)] }
        );
        Add(
            new TaskAttacherByTag
            {
                _needToAttachKeysTags = [typeof(LoosePlateTag), typeof(LooseMirrorTag)],
                SubTaskCount = 2,
            },
            new ScenePointUpdateArticulationAttacher
            {
                _attacherTags = [typeof(LicensePlateTag), typeof(SideMirrorTag)],
            }
        );
        // Has no scene point, so Add gives it no award.
        Add(new TaskStartCar());
        return quests;

        void Repair(QuestTask task, ScenePoint point)
        {
            Add(task, point, new ScenePointCarRepairProgression());
            // Must follow Add, which puts the task on the scene object that this award joins.
            task.SceneObject.Add<AwardCarRepairProgression>();
        }

        void Add(QuestTask task, params ScenePoint[] points)
        {
            // Setting by index replaces an earlier entry, so a repeated build of the quests leaves
            // the newest tasks here; two tasks of one type in a list would hide the first.
            tasks[task.GetType()] = task;
            task.TaskName = task.GetType().Name;
            var holder = new SceneObject(task.TaskName, quests.SideTasksParent).Add(task).SceneObject;
            // Each point gets its own object, named by task and index, such as "TaskCarDentFix 0"
            // and "TaskCarDentFix 1", and its own award on the task's object that sets it to state
            // 1.
            foreach (var (index, point) in points.Index())
                holder.Add(
                    new AwardChangeScenePointState
                    {
                        _scenePoint = new SceneObject($"{task.TaskName} {index}", quests.ScenePointsParent).Add(point),
                        _stateIndex = 1,
                    }
                );
        }
    }
}
