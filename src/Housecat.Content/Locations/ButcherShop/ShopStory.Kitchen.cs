/*
 * Builds chapter 15, which goes from the locked kitchen door through the vent's toll to a cooked
 * lunch, and adds the front shop's optional tasks. BreakIn and CookLunch register scene points on
 * the Story and then add phases whose errands set them. BreakIn belongs before CookLunch, because
 * the cooking needs the kitchen to be open and its opening line speaks of the octopus in the vent.
 * AddFrontSideTasks depends on neither and goes through Side instead of Phase.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Tills;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.ScenePoints.Placing;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Quests.Tasks.Shopkeeping;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.ButcherShop;

// The chapters behind the kitchen door, and what pays on the way there without being asked for.
public static partial class ShopStory
{
    /// <summary>
    /// Registers the points for both of its phases up front. The door gets a phase to itself
    /// because the grille and the hammer for it are in the kitchen behind it.
    /// </summary>
    private static void BreakIn(Story story)
    {
        // Picks the door by the type KitchenDoor, while the errand picks it by KitchenDoorTag.
        // Both have to lead to the same door; the same holds for VentDoor and VentDoorTag below.
        var doorDown = story.Point("Kitchen door down", Opening<KitchenDoor>());
        var grilleDown = story.Point("Vent grille down", Opening<VentDoor>());
        // Uses TillKeyTag, the very key that the errand has the player press, so the point works
        // the till by the same control.
        var tillOpen = story.Point(
            "Till open",
            new ScenePointUpdatePhysicController { _controllerTags = [typeof(TillKeyTag)] }
        );
        // Lasting proof of payment: once this is set, the way past the cash box is open and the
        // twenty dollars aren't asked for again.
        var tollPaid = story.Point("Toll paid", Opening<CashBlocker>());
        story.Phase(
            "Staff only",
            CatPersona.ScratchyBrenvia,
            "Staff only? You ARE the staff. Something lives in that kitchen's vent, and it has too many legs. Knock first. Use tins.",
            Paying(
                chapter: 15,
                new Errand("Batter the kitchen door", new TaskKillDoor { _doorTag = typeof(KitchenDoorTag) })
                    .Shown(TaskIcons.Door, "STAFF ONLY, it says. A few flying tins say more.")
                    .Hint<KitchenDoorHintTag>()
                    .Sets(doorDown, atOnce: false)
                    .Cheers("The kitchen! And something in its vent is coughing politely.")
            )
        );
        // The till comes before the toll because it is where the player is sent for the twenty
        // dollars. The grille comes first of all, since the box that takes the money is inside the
        // vent.
        story.Phase(
            "Too many legs",
            CatPersona.FluffyTamsel,
            new(
                "Tamsel here. I've heard about that vent. Whoever lives there lets nobody past for less than twenty dollars. Luckily, you work in a shop."
            )
            {
                Photo = Snapshots.Vent,
            },
            Paying(
                chapter: 15,
                new Errand("Break into the vent", new TaskKillDoor { _doorTag = typeof(VentDoorTag) })
                    .Shown(TaskIcons.Hammer, "The kitchen has a grille near the floor, and a hammer to throw at it.")
                    .Hint<GrilleHintTag>()
                    .Sets(grilleDown, atOnce: false),
                new Errand("Open the till", new TaskCheckPhysicControllerByTag { _pressButtonTag = typeof(TillKeyTag) })
                    .Shown(TaskIcons.Piggy, "On the shop's counter. It goes ping, and then you're rich.")
                    .Hint<TillKeyTag>()
                    .Sets(tillOpen, atOnce: false),
                new Errand("Pay the toll", new TaskCashBlockerAccess())
                    .Shown(TaskIcons.Star, "Somebody in the vent wants twenty dollars. There's a box for them.")
                    .Hint<CashTag>()
                    .Sets(tollPaid, atOnce: false)
                    .Cheers("An octopus. In the vent. With a business model.")
            )
        );
    }

    /// <summary>
    /// Adds the last phase of chapter 15. Only the bun has a point; the chips and the finished
    /// burger leave nothing to restore.
    /// </summary>
    private static void CookLunch(Story story)
    {
        // Moves the bread tagged BreadInZoneTag, the same tag that the laying errand accepts in
        // the KitchenBreadZone, so the next errand finds its base where the player put it.
        var bunLaid = story.Point(
            "Bun laid out",
            new ScenePointPhysicsTeleporter { _teleporterTags = [typeof(BreadInZoneTag)] }
        );
        // The recipe lists the burger from the bottom up: bread, meat, cheese, bread. The first
        // bread is the bun from the errand before, so three pieces are left to add, just as the
        // card says: a patty, cheese and a lid. Adding a layer means changing the list and the
        // card together.
        story.Phase(
            "Burger and chips",
            CatPersona.SkinnyHarbeck,
            "You're in the KITCHEN? Never mind the octopus, he'll keep. Nobody should crawl down a vent on an empty stomach. Least of all me.",
            Paying(
                chapter: 15,
                new Errand("Fry some chips", new TaskButcherFryingFood { foodType = FoodType.Potato })
                    .Shown(TaskIcons.Pan, "The kitchen has potatoes and a fryer. Two, please. Golden!")
                    .Times(2)
                    .Hint<FryerHintTag>(),
                new Errand(
                    "Lay out a bun",
                    new TaskMoveToSomeAreaUngrabbedByTag
                    {
                        _areaTypes = [AreaZoneType.KitchenBreadZone],
                        _checkerObjectType = CheckerObjectType.DynamicObject,
                        _surfacesTypeTags = [typeof(BreadInZoneTag)],
                        showHologramOnGrab = true,
                    }
                ).Shown(TaskIcons.Toast, "Every burger begins at the bottom, on the kitchen's middle table.").Hint<BreadBoardHintTag>().Sets(bunLaid, atOnce: false),
                new Errand(
                    "Build a burger",
                    new TaskCreateFoodConnection
                    {
                        correctReciept = [FoodType.Bread, FoodType.Meat, FoodType.Chease, FoodType.Bread],
                    }
                )
                    .Shown(TaskIcons.Burger, "On that bun: a patty, cheese, and a lid. Harbeck is counting.")
                    .Hint<BurgerMeatTag>()
                    .Cheers("A burger! Harbeck is weeping openly.")
            )
        );
    }

    /// <summary>
    /// Calls Side twice, once with a computed sequence and once with a written list. Together they
    /// add eight tasks: three fish and five others.
    /// </summary>
    private static void AddFrontSideTasks(Story story)
    {
        // Range takes a start and a count, not an end, so (21, 3) gives fish 21, 22 and 23. Select
        // is lazy, so BlueFish.Search runs only as the sequence is read.
        story.Side(Enumerable.Range(21, 3).Select(number => BlueFish.Search(story, number)));
        // Wiping the notice is the only task here with a point. The point is registered while the
        // arguments are worked out, so before Side itself runs, and it shares GrimyNoticeTag with
        // the task.
        story.Side(
            Aside("Bring down a ham", Bringing<HangingHamTag>(AreaZoneType.StoreFloor)),
            Aside("Mind the till", Reaching(AreaZoneType.CashMachineZone)).Explained("Secret: you sat by it!"),
            Aside("Grill a patty", Cooking<StoveHotAreaTag>(FoodType.Meat)),
            Aside("Free the cake", Breaking<CakeCoverTag>()).Explained("Secret: no more glass!"),
            Aside("Read the small print", new TaskPaintableProgress { _needToPaintTags = [typeof(GrimyNoticeTag)] })
                .Explained("Secret: notice wiped!")
                .Sets(
                    story.Point(
                        "Notice wiped",
                        new ScenePointCompletePaintableDetector { _paintableTags = [typeof(GrimyNoticeTag)] }
                    ),
                    atOnce: false
                )
        );
    }
}
