/*
 * Writes the main yard's part of the story: the way back to the garage, the mower, the buried
 * water gun and the juice for it, and the yard's side errands. Each chapter makes its scene points
 * first and then a phase whose errands set them. The chapters lean on each other: mowing needs the
 * wheel from Harbeck's trade and the can from the bonfire, digging needs the mown lawn, and the
 * juice blended here is what the dog's chapter asks for. Loose things end in the shared state
 * UsedUp.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Garden;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Garden;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.Quests.Tasks.Zones;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Outside;

// The way back, the mower, the water gun that it uncovers, and the juice to load that with.
public static partial class OutsideStory
{
    /// <summary>
    /// Revealing stands first and outside Paying: it brings out the spare key, and the single paid
    /// errand then asks for that key to be used.
    /// </summary>
    private static void GetLockedOut(Story story)
    {
        // Chosen by the lock's tag, while the errand watches for the key's tag. The two have to
        // belong to the same door.
        var wayBack = story.Point(
            "Way back to the garage open",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(GarageDoorLockTag)] }
        );
        story.Phase(
            "The great outdoors",
            CatPersona.FluffyTamsel,
            "Sky! Grass! Pigeons! And that click was the cat door locking behind you. Never mind. Granny hides her spare key where everybody does.",
            [
                Revealing<SpareKeyTag>(story, "Spare key out"),
                .. Paying(
                    chapter: 11,
                    new Errand("Unlock the way back", Unlocking<SpareKeyTag>())
                        .Shown(TaskIcons.Key, "The key on the mat at Granny's front door fits the yellow cat door.")
                        .Hint<SpareKeyTag, GarageDoorLockTag>()
                        .Sets(wayBack, atOnce: false)
                ),
            ]
        );
    }

    /// <summary>
    /// The small wheel's point must be the one that MeetHarbeck sets as payment. It is moved to
    /// UsedUp here, and with a different point the traded wheel would not be cleared away when the
    /// mower is mended.
    /// </summary>
    private static void MowTheLawn(Story story, ScenePoint smallWheel)
    {
        // The big wheel is placed active, so it is held back until the phase begins and the errand
        // "A wheel rolls up" sets this point.
        var bigWheel = story.Point("Big wheel found", HeldBack<LawnmoverWheelBigTag>());
        // Nothing in this chapter shows the stick: it stays as it was placed until the mower is
        // mended, and then goes to UsedUp with the wheels.
        var stick = story.Point("Gear stick fitted", Switching<LawnmoverJoystickTag>());
        var repaired = story.Point("Mower repaired", new ScenePointAttachSlots { Tags = [typeof(LawnmoverRepairTag)] });
        // This sets 100 while the errand is content with 95, so a tank poured to 96 completes the
        // task although the point stands for a full one.
        var fuelled = story.Point(
            "Mower fuelled",
            new ScenePointFuelSet { _attacherTags = [typeof(GasolineTankTag)], FuelSet = 100 }
        );
        var mown = story.Point("Lawn mown", new ScenePointLawnMown());
        // Kept apart from the paid errands and put in front of them below, because mending cannot
        // be finished before this wheel has appeared.
        var wheelRollsUp = new Errand("A wheel rolls up", new TaskLevelStart()).Sets(bigWheel);
        // The slots are found by the same tag as in the point for the repaired mower, and the two
        // must be changed together.
        var slots = new TaskAttachSlots
        {
            ObjectName = "Mower",
            _slotsTag = typeof(LawnmoverRepairTag),
            hologramOnTaskStarted = true,
        };
        // Moves the three loose parts to UsedUp in one award. It is attached to the mending
        // errand, so the parts are not hidden before they have been fitted.
        var partsUsed = new AwardChangeScenePointStateWithArray
        {
            _scenePoints = [smallWheel, bigWheel, stick],
            _stateIndex = UsedUp,
        };
        // The order is that of the work: the mower must be whole before it is fuelled, and fuelled
        // before it can cut the lawn. Each errand sets its own point, so mending, fuelling and
        // mowing are recorded separately.
        var errands = Paying(
            chapter: 13,
            new Errand("Mend the mower", slots)
                .Shown(TaskIcons.Spanner, "Two wheels and a stick short. Try Harbeck's mat, the gate, the ashes.")
                .Hint<RepairHintTag>()
                .Sets(repaired, atOnce: false)
                .Then(partsUsed),
            // Nearly full, so that it lasts for a spin down the street as well as for the lawn.
            new Errand("Fill the tank", new TaskTankFill { _types = [typeof(GasolineTankTag)], MinFill = 95 })
                .Shown(TaskIcons.Bottle, "The red can in the ashes is full. Pour it into the yellow funnel.")
                .Hint<OilCanTag, GasolineTankTag>()
                .Sets(fuelled, atOnce: false),
            new Errand("Mow the lawn", new TaskLawnCutter())
                .Shown(TaskIcons.Grass, "Up you get! Everything that is too long has to go.")
                .Hint<LawnmoverRepairTag>()
                .Sets(mown, atOnce: false)
        );
        story.Phase(
            "The long grass",
            CatPersona.FluffyTamsel,
            "Granny confiscated a water gun last summer and buried it in the lawn. The grass has grown since. Ever driven anything? Me neither. Go on!",
            [wheelRollsUp, .. errands]
        );
    }

    /// <summary>
    /// Writes two phases that share the points for the crop and the juice. The first digs up the
    /// gun and brings in the fruit, the second turns the fruit into juice and tries it on the
    /// washing.
    /// </summary>
    private static void MakeJuice(Story story)
    {
        // The grown crop's point, the growing errand and the harvest all use this one list, so a
        // plant added here counts for all three. Any of the four will do, and they may be mixed in
        // the harvest.
        Type[] crops = [typeof(TomatoTag), typeof(PepperTag), typeof(ZucchiniTag), typeof(WatermelonTag)];
        // Shown when the phase starts and moved to UsedUp once dug up, so the cross does not stay
        // behind on the lawn.
        var treasure = story.Point("Treasure bared", HeldBack<LawnTreasureTag>());
        var gun = story.Point("Water gun kept", Switching<KeptGunTag>());
        var juice = story.Point("Juice made", Switching<MagJuiceTag>());
        // Handed to AwardKeepPlant when something has grown, and put back to 0 only after the
        // juice is blended in the next phase. Clearing it sooner would give up the plant while its
        // fruit is still wanted.
        var crop = story.Point("Crop grown", new ScenePointPlantGrown { _types = crops });
        // One grown plant completes the second errand, but the harvest counts three fruits.
        // Digging comes first because it also parks the mower and sets the point for the gun.
        story.Phase(
            "Buried treasure",
            CatPersona.SweetyOrmily,
            new(
                "Such neat stripes! And look, a cross in the middle of the lawn. Do dig. Then grow us something to put in it, water is so ordinary."
            )
            {
                Photo = Snapshots.Lawn,
                Delay = 3,
            },
            [
                new Errand("Spot the cross", new TaskLevelStart()).Sets(treasure),
                .. Paying(
                    chapter: 14,
                    new Errand("Dig up the water gun", new TaskDigging { ObjectName = MainYard.Treasure })
                        .Shown(TaskIcons.Scratch, "There's a cross in the middle of the lawn. You have claws.")
                        .Hint<LawnTreasureTag>()
                        .Sets(treasure, UsedUp, atOnce: false)
                        .Sets(gun, atOnce: false)
                        // Not as soon as the lawn is mown, which would end the ride in the middle of a bend.
                        .Then(new AwardResetLawnmower())
                        .Cheers(
                            "Armed and fluffy! A mug loads the gun, a right-click fires it. I had the mower parked."
                        ),
                    new Errand("Grow something juicy", new TaskPlantGrow { _types = crops })
                        .Shown(TaskIcons.Plant, "Seeds on the green bench, two beds, a can of water. Gardening!")
                        .Hint<SeedsHintTag>()
                        .Then(new AwardKeepPlant { _scenePoint = crop }),
                    new Errand("Bring in the harvest", new TaskHarvest { _types = crops })
                        .Shown(TaskIcons.Vegetable, "Three fruits from the garden beds. No eating on the job.")
                        .Times(3)
                        .Hint<DirtTag>()
                ),
            ]
        );
        // Blending sets the juice's point and clears the crop's. The washing then serves as a
        // trial before the dog: the hit has to come from a juice magazine, so a gun loaded with
        // water does not complete it.
        story.Phase(
            "Something sticky",
            CatPersona.SkinnyHarbeck,
            "You've been useful, so listen. The key went down the drain in the backyard, and the dog guards the drain. Water won't shift him. You need something sticky.",
            Paying(
                chapter: 14,
                new Errand("Blend some juice", new TaskBlenderFill { _types = [typeof(BlenderTag)], MinFill = 1.5f })
                    .Shown(TaskIcons.Blender, "The juice bar has a tap, a bowl and a button, and no barman.")
                    .Hint<BlenderHintTag, DirtTag>()
                    .Sets(juice, atOnce: false)
                    .Sets(crop, state: 0, atOnce: false),
                new Errand(
                    "Squirt the washing",
                    new TaskWatergunHit
                    {
                        _targetTypes = [typeof(WashingTag)],
                        _magTypes = [typeof(JuiceMagTag)],
                        _IsJuiceRequired = true,
                    }
                ).Shown(TaskIcons.Water, "Granny's sheets are so white. Load the gun with juice, and right-click.").Hint<WashingHintTag>().Sets(story.Point("Washing stained", Switching<StainTag>()))
            )
        );
    }

    /// <summary>
    /// The blue fish searches here are numbers 11, 12 and 13, as Range takes a start and a count,
    /// not an end. The U-turn is watched on the mower's own tag, so it has to be done while driving
    /// it.
    /// </summary>
    private static void AddYardSideTasks(Story story) =>
        story.Side([
            Aside("Uncap the hydrant", new TaskPlug { PlugType = SpringSocket.SocketType.Hydrant }),
            Aside(
                "Plug in the juice bar",
                new TaskRigidbodyAttacherByTag { _needToAttachKeysTags = [typeof(GardenPlugTag)] }
            ),
            Aside("Do a U-turn", new TaskAngleDetector { _types = [typeof(LawnmoverRepairTag)] }),
            .. Enumerable.Range(11, 3).Select(number => BlueFish.Search(story, number)),
        ]);
}
