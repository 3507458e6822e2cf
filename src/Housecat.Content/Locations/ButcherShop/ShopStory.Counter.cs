/*
 * Builds the two phases of chapter 14, in which the cat sells salmon and then mince. ServeTheFish
 * and MakeMince each register scene points on the Story and then add one phase whose errands set
 * them. Within a phase the errands feed one another: the key opens the showcase that holds the
 * salmon, and the mincer makes what is later priced. The methods share no state but the Story they
 * are given.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Placing;
using Housecat.Game.Quests.ScenePoints.Shopkeeping;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Shopkeeping;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.ButcherShop;

// The chapters in which the cat serves at the counter.
public static partial class ShopStory
{
    /// <summary>
    /// Leads from key to lock to counter. The salmon can't be served until the showcase is open, so
    /// the errands have to keep this order.
    /// </summary>
    private static void ServeTheFish(Story story)
    {
        // Set by the second errand together with keyIn, so that an unlocked showcase and a key in
        // its lock come as a pair.
        var unlocked = story.Point("Showcase unlocked", new ScenePointUpdateShowcaseLogic());
        // Points are applied in this order: the key is moved, then seated.
        var keyFetched = story.Point(
            "Showcase key fetched",
            new ScenePointPhysicsTeleporter { _teleporterTags = [typeof(ShowcaseKeyTag)] }
        );
        // Needs the key within reach of the lock, which is why keyFetched is registered before it.
        // With only the first errand done, the key has been moved but not seated; with the second
        // done too, it is moved and then seated.
        var keyIn = story.Point(
            "Showcase key in",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(ShowcaseAttacherTag)] }
        );
        // The key is revealed by an entry ahead of the paid errands, so it can't be carried off
        // before the phase that asks for it. ShowcaseKeyTag ties together the reveal, the errand,
        // its hint and the teleporter. Serving the salmon sets no point.
        story.Phase(
            "Catch of the day",
            CatPersona.SkinnyHarbeck,
            new(
                "Harbeck. I've had my nose against that window since spring, so I know things. He keeps the salmon locked up, and he has just left the key in the toilet."
            )
            {
                Photo = Snapshots.Salmon,
            },
            [
                Revealing<ShowcaseKeyTag>(story, "Showcase key out"),
                .. Paying(
                    chapter: 14,
                    new Errand("Fetch the blue key", Leaving<ShowcaseKeyTag>(AreaZoneType.Toilet))
                        .Shown(TaskIcons.Climb, "High up in the toilet, where no customer can reach it. Can you?")
                        .Hint<ShowcaseKeyTag>()
                        .Sets(keyFetched, atOnce: false),
                    new Errand("Open the showcase", new TaskFishShowcaseOpen())
                        .Shown(TaskIcons.Key, "Salmon! Unlock the blue lock, hook the white frame, and walk left.")
                        .Hint<ShowcaseHintTag>()
                        .Sets(unlocked, atOnce: false)
                        .Sets(keyIn, atOnce: false),
                    new Errand(
                        "Serve a salmon",
                        new TaskShowcaseFoodInSpot { _surfaceTypeTags = typeof(BestSalmonTag) }
                    )
                        .Shown(TaskIcons.Fish, "On the counter's board, like a professional.")
                        .Hint<CuttingSpotHintTag>()
                        .Cheers("Served! Something in the wall behind the shop just sniffed.")
                ),
            ]
        );
    }

    /// <summary>
    /// Adds the second phase of chapter 14. Making the mince comes before pricing it, as the
    /// sticker goes on the mincer's product.
    /// </summary>
    private static void MakeMince(Story story)
    {
        // The only lasting change here: neither the food in the window nor the price sticker has a
        // point of its own.
        var minced = story.Point("Mince made", Showing<ReadyMinceTag>());
        // The window errand wants three pieces, as its card says, so Times and the wording have to
        // change together. It is told to count what is inside the ShowWindow zone, so the tally
        // concerns what lies there and not how often food is carried in.
        story.Phase(
            "Special offer",
            CatPersona.SweetyOrmily,
            "Ormily, darling. Presentation is everything! A pretty window, a house speciality, and a price on it. Then we'll be rich, and I'll be fed.",
            Paying(
                chapter: 14,
                new Errand(
                    "Dress the window",
                    new TaskMoveFoodToSomeArea { _areaTypes = [AreaZoneType.ShowWindow], _countsWhatIsInside = true }
                )
                    .Shown(TaskIcons.Drumstick, "Who eats plaster pigs? Put three fish or drumsticks in the window.")
                    .Times(3)
                    .Hint<WindowFoodHintTag>(),
                new Errand("Make mince", new TaskBlenderTubeCreate())
                    .Shown(TaskIcons.Blender, "The red machine by the counter eats meat. It has one pedal.")
                    .Hint<MincerHintTag>()
                    .Sets(minced, atOnce: false),
                new Errand("Price the mince", new TaskStickerOnBlenderProduct())
                    .Shown(TaskIcons.Sausage, "Nothing sells without a price. The red gun has just the one.")
                    .Hint<StickerPlacementTag>()
                    .Cheers("Three dollars, paw-made. A bargain!")
            )
        );
    }
}
