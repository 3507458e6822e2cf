using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Tills;
using Housecat.Game.Quests.ScenePoints.Painting;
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
    private static void BreakIn(Story story)
    {
        var doorDown = story.Point("Kitchen door down", Opening<KitchenDoor>());
        var grilleDown = story.Point("Vent grille down", Opening<VentDoor>());
        var tollPaid = story.Point("Toll paid", Opening<CashBlocker>());
        story.Phase(
            "Staff only",
            CatPersona.ScratchyBrenvia,
            "Staff only? You ARE the staff. Something lives in that kitchen's vent, and it has too many legs. Knock first. Use tins.",
            Paying(
                chapter: 15,
                new Errand("Batter the kitchen door", new TaskKillDoor { _doorTag = typeof(KitchenDoorTag) })
                    .Shown(TaskIcons.Door, "Throw tins at the STAFF ONLY door until it gives.")
                    .Hint<KitchenDoorHintTag>()
                    .Sets(doorDown, atOnce: false)
                    .Cheers("The kitchen! And something in its vent is coughing politely.")
            )
        );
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
                    .Shown(TaskIcons.Hammer, "Throw the kitchen's hammer at the grille near the floor.")
                    .Hint<GrilleHintTag>()
                    .Sets(grilleDown, atOnce: false),
                new Errand("Open the till", new TaskCheckPhysicControllerByTag { _pressButtonTag = typeof(TillKeyTag) })
                    .Shown(TaskIcons.Piggy, "In the shop, hop from crate to counter. Press the till's red key.")
                    .Hint<TillKeyTag>(),
                new Errand("Pay the toll", new TaskCashBlockerAccess())
                    .Shown(TaskIcons.Star, "Put the till's banknote (red key!) in the octopus's box, in the vent.")
                    .Hint<CashTag>()
                    .Sets(tollPaid, atOnce: false)
                    .Cheers("An octopus. In the vent. With a business model.")
            )
        );
    }

    private static void CookLunch(Story story) =>
        story.Phase(
            "Burger and chips",
            CatPersona.SkinnyHarbeck,
            "You're in the KITCHEN? Never mind the octopus, he'll keep. Nobody should crawl down a vent on an empty stomach. Least of all me.",
            Paying(
                chapter: 15,
                new Errand("Fry some chips", new TaskButcherFryingFood { foodType = FoodType.Potato })
                    .Shown(TaskIcons.Pan, "Put two potatoes in the fryer. Press its yellow button.")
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
                ).Shown(TaskIcons.Toast, "Put a flat bun on the board of the kitchen's middle table.").Hint<BreadBoardHintTag>(),
                new Errand(
                    "Build a burger",
                    new TaskCreateFoodConnection
                    {
                        correctReciept = [FoodType.Bread, FoodType.Meat, FoodType.Chease, FoodType.Bread],
                    }
                )
                    .Shown(TaskIcons.Burger, "On the flat bun, lay a patty, cheese, then the round bun.")
                    .Hint<BurgerMeatTag>()
                    .Cheers("A burger! Harbeck is weeping openly.")
            )
        );

    private static void AddFrontSideTasks(Story story)
    {
        story.Side(Enumerable.Range(21, 3).Select(number => BlueFish.Search(story, number)));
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
