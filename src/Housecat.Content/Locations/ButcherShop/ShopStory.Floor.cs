/*
 * Builds the two phases of chapter 13, which get the shop open and then redecorate it with fire,
 * eggs and paint. OpenUp and SpringClean register scene points on the Story first, then add a
 * phase whose errands set those points when they are done. The points mostly hide or show things
 * by tag, so a tag on a prop decides whether a finished errand touches it. The only thing the two
 * methods share is the Story.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.Controls;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.ScenePoints.Shopkeeping;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Fires;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.Quests.Tasks.Shopkeeping;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.ButcherShop;

// The chapters in which the cat gets the shop ready.
public static partial class ShopStory
{
    /// <summary>
    /// Has three errands but only two points: lighting the garland sets nothing, so nothing here
    /// makes it last.
    /// </summary>
    private static void OpenUp(Story story)
    {
        var open = story.Point("Shop open", new ScenePointUpdateWellcomeBoard());
        // Goes by tag and not by what was binned. The errand is done after four pieces, yet this
        // hides whatever carries LitterTag, so a fifth piece would vanish with the rest.
        var swept = story.Point("Shop swept", Hiding<LitterTag>());
        // The litter count stands both in the card's "four bits" and in Times(4), and the two must
        // agree.
        story.Phase(
            "Opening time",
            CatPersona.FluffyTamsel,
            "A butcher's! Tamsel here, and I may faint. He hasn't had a customer in weeks. Get the place going, and he's bound to pay you in sausages.",
            Paying(
                chapter: 13,
                new Errand("Open the shop", new TaskButcherStoreOpenCloseState())
                    .Shown(TaskIcons.Door, "The sign by the counter says CLOSED. Give it a spin.")
                    .Hint<WellcomeBoardTag>()
                    .Sets(open, atOnce: false)
                    .Cheers("Open for business! Nobody has asked who hired you."),
                new Errand("Bin the litter", new TaskButcherSurfaceTrash())
                    .Shown(TaskIcons.Trash, "Put four bits of litter in the green bin by the cat door.")
                    .Times(4)
                    .Hint<BinHintTag>()
                    .Sets(swept, atOnce: false),
                new Errand("Light the garland", new TaskLightGarland { _typeTag = typeof(GarlandTumblerTag) })
                    .Shown(TaskIcons.Bulb, "Press the red button in the corner of the show window.")
                    .Hint<GarlandTumblerTag>()
            )
        );
    }

    /// <summary>
    /// Adds the second phase of chapter 13, whose errands don't depend on each other's results,
    /// only on the kit that is brought out first.
    /// </summary>
    private static void SpringClean(Story story)
    {
        var dusted = story.Point("Cobwebs gone", Hiding<CobwebTag>());
        // Shows stains that are already placed in the shop under EggStainTag, wherever the
        // player's own eggs landed. It is the one point in this phase set without atOnce: false,
        // so the stains are not held back.
        var egged = story.Point("Portraits egged", Showing<EggStainTag>());
        // Completes the paint on things tagged PlasterPigTag, the tag that the errand and its hint
        // use as well. The errand's task also accepts a broken pig, so a pig need not have been
        // painted for it to count.
        var painted = story.Point(
            "Pigs painted",
            new ScenePointCompletePaintableDetector { _paintableTags = [typeof(PlasterPigTag)] }
        );
        // The kit's entry stands before the spread of paid errands so that the tools are out by
        // the time the cards mention them. Both the portraits and the pigs are wanted three times,
        // so the shop needs at least three of each, or the errand can't be finished in the plain
        // way.
        story.Phase(
            "Spring clean",
            CatPersona.ScratchyBrenvia,
            "Brenvia. Tidying? Disgraceful. We do it my way: fire, eggs and pink paint. If he comes for you, hide in the toilet. Or grab a doughnut, and run while he stares at it.",
            [
                Revealing<SpringCleanKitTag>(story, "Spring clean kit out"),
                .. Paying(
                    chapter: 13,
                    new Errand("Burn the cobwebs", new TaskBurnSpiderWeb())
                        .Shown(TaskIcons.Fire, "There's a lighter by the showcase. Hold right-click in the corners.")
                        .Hint<CobwebHintTag>()
                        .Sets(dusted, atOnce: false),
                    new Errand("Egg the portraits", new TaskButcherEggHit { _hitTags = [typeof(PortraitTag)] })
                        .Shown(TaskIcons.Picture, "The butcher smiles from every wall. The stall has eggs.")
                        .Times(3)
                        .Hint<EggHintTag>()
                        .Sets(egged),
                    new Errand(
                        "Restyle the pigs",
                        new TaskPaintableProgressOrBreak { _executeTags = [typeof(PlasterPigTag)] }
                    )
                        .Shown(TaskIcons.Brush, "Dip the brush in the pink pot, then touch the window's pale pigs.")
                        .Times(3)
                        .Hint<PlasterPigTag>()
                        .Sets(painted, atOnce: false)
                        .Cheers("They have never looked worse. Brenvia is proud of you.")
                ),
            ]
        );
    }
}
