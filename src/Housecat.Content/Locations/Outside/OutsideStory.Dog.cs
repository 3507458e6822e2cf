/*
 * Writes the chapter in which the dog is made to shift the crates off the drain, and the side
 * errands about the ducks. The chapter is one phase of two paid errands, each of which sets a
 * scene point made just before it. The open drain is what GoDownTheDrain builds on, so that
 * chapter belongs after this one.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Insects;
using Housecat.Game.Quests.ScenePoints.Animals;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.Quests.Tasks.Locks;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Outside;

// The dog's chapter, and the ducks.
public static partial class OutsideStory
{
    /// <summary>Physics steps of hitting.</summary>
    private const int Soaking = 25;

    /// <summary>
    /// The errands are listed in the order the plot needs: juice on the dog first, then the bees
    /// that the juice attracts. The first one counts to Soaking, so a single touch of the jet is
    /// not enough.
    /// </summary>
    private static void WriteDogChapter(Story story)
    {
        var uncovered = story.Point("Drain uncovered", new ScenePointOpenCanalization());
        // Made after the drain's point although its errand comes first. Points are applied in the
        // order in which they are made, so here the drain goes before the dog.
        var sticky = story.Point("Dog sticky", new ScenePointStickyDog());
        story.Phase(
            "A sticky business",
            CatPersona.ScratchyBrenvia,
            "The drain is under those crates, and only the dog is heavy enough to shift them. Bees love juice, recruit. Dogs hate bees. Work it out.",
            Paying(
                chapter: 15,
                new Errand(
                    "Make the dog sticky",
                    new TaskWaterCharacterHit { ActorPersonality = ActorPersonality.OutsideDog, IsJuice = true }
                )
                    .Shown(TaskIcons.Dog, "In the backyard, his chain ends where the grass begins. Bring juice!")
                    .Times(Soaking)
                    .Hint<DogTargetTag, WatergunBundleTag>()
                    .Sets(sticky, atOnce: false),
                new Errand("Set the bees on him", new TaskOpenCanalization())
                    .Shown(TaskIcons.Bee, "They live in the backyard's hive, and they love juice. Knock, knock!")
                    .Hint<HiveTargetTag>()
                    .Sets(uncovered, atOnce: false)
            )
        );
    }

    /// <summary>
    /// None of these sets a scene point. The duck's walk ends in the same zone as the errand that
    /// brings a pigeon home, and only the tag tells the two apart.
    /// </summary>
    private static void WriteDuckTasks(Story story) =>
        story.Side(
            Aside("Feed the ducks", new TaskDuckFeed()).Times(3),
            Aside("Take a duck for a walk", Bringing<DuckTag>(AreaZoneType.MainYard)),
            Aside("Crack a duck's egg", Breaking<DuckEggTag>())
        );
}
