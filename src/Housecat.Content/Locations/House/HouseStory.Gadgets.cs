/*
 * Builds two chapters and one kind of errand for the house's story. A chapter is a phase with a
 * title, a cat who speaks, the words and a list of errands; an errand joins a task to its text and
 * to the tag by which its hint finds things in the rooms. LayJigsawRow counts rows from 0 but
 * names them from 1, so row 0 is "Lay jigsaw row 1". It gives the same rawIndex to the task for
 * the panels and to the scene point for the sockets, and the two must agree.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Jigsaws;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Quests.Tasks.Zones;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.House;

// The chapters about Granny's gadgets and the grandchildren's games.
public static partial class HouseStory
{
    /// <summary>
    /// The texts repeat what the tasks hold, so change them together. _channelIndex counts from 0,
    /// so 2 is the channel the player knows as 3, and the piano's text promises five numbers, the
    /// length that Pianos.CatnapWaltz must keep. The spread copies the waltz into a collection of
    /// the task's own. The television is silenced by an award on the radio errand, so its sound
    /// lasts until that errand is done.
    /// </summary>
    private static void MakeSomeNoise(Story story) =>
        story.Phase(
            "Some culture",
            CatPersona.SweetyOrmily,
            "That house is so quiet, dear. Poor Granny must be bored stiff! Be a sweetheart and put on a little show for her.",
            Paying(
                chapter: 5,
                new Errand("Change the channel", new TaskTVChannel { _channelIndex = 2 })
                    .Shown(
                        TaskIcons.Television,
                        "With the living room's television on, press ^ on its remote, up to 3."
                    )
                    .Hint<TVRemoteHintTag>(),
                new Errand("Turn up the radio", new TaskRadioVolume { _targetVolume = 1 })
                    .Shown(TaskIcons.Music, "The living room's radio mumbles. It can do much, much louder.")
                    .Hint<TurnUpRadioHintTag>()
                    // So that the radio and the concert can be heard. The next chapter gives the sound back.
                    .Then(new AwardEnableVolumeTV { _awardVolumeState = TVVolumeState.Disabled }),
                new Errand("Give a concert", new TaskPianoMelody { _melody = [.. Pianos.CatnapWaltz] })
                    .Shown(TaskIcons.Piano, "There's a waltz on the living room's piano. Type its five numbers!")
                    .Hint<PianoHintTag>()
                    .Cheers("Bravo! The neighbours are banging on the wall for more.")
            )
        );

    /// <summary>
    /// The first errand stands outside Paying, so it isn't among the paid ones of chapter 7, and it
    /// has no text for the player. Its task is the level's start, and it sets the point that shows
    /// the balloons tagged as spare; without it they wouldn't be brought out for popping. HobbyRoom
    /// tags 3 of them, and Times asks for the same number. The eight moles are named both in
    /// _moleCount and in the text. The spread puts Paying's errands into the same list as the
    /// first.
    /// </summary>
    private static void TrainForTheHunt(Story story) =>
        story.Phase(
            "Hunting practice",
            CatPersona.ScratchyBrenvia,
            "You're going soft on all that toast. Up to the hobby room, recruit! I want claws out and whiskers twitching.",
            [
                new Errand("Blow up balloons", new TaskLevelStart()).Sets(
                    story.Point("Spare balloons out", Showing<SpareBalloonTag>())
                ),
                .. Paying(
                    chapter: 7,
                    new Errand("Whack the moles", new TaskMoleGame { _moleCount = 8 })
                        .Shown(TaskIcons.Hammer, "Eight in one game, at the hobby room's red cabinet.")
                        .Hint<MolesGameHintTag>(),
                    new Errand("Pop the balloons", new TaskDestroyBalloons())
                        .Shown(TaskIcons.Balloon, "All round the hobby room, and far too smug.")
                        .Times(HobbyRoom.BalloonsToPop)
                        .Hint<BurstBalloonsHintTag>(),
                    new Errand("Shoot a hoop", new TaskBasketBallScored())
                        .Shown(TaskIcons.Ball, "The hobby room has a basket and balls. Show them.")
                        .Hint<BasketballHintTag>(),
                    new Errand("Round up the mice", new TaskMouseGame())
                        .Shown(TaskIcons.Mouse, "Four live in the hobby room's cheese. Out, and home again!")
                        .Hint<CatchMouseHintTag>(),
                    new Errand("Hack the computer", new TaskUnblockPC())
                        .Shown(
                            TaskIcons.Computer,
                            "In the hobby room, and locked. But people write their numbers down."
                        )
                        .Hint<ComputerHintTag>()
                        .Cheers("You're in. Nobody online knows you're a cat.")
                ),
            ]
        );

    /// <summary>Every piece that is laid stays laid.</summary>
    private static Errand LayJigsawRow(Story story, int row) =>
        new Errand(
            $"Lay jigsaw row {row + 1}",
            new TaskPuzzleAttachingByTag { _puzzleTags = [typeof(PuzzlePanel)], rawIndex = row }
        )
            .Cycled()
            .Then(
                new AwardPuzzleChangeScenePointState
                {
                    _scenePoint = story.Point(
                        $"Jigsaw row {row + 1}",
                        new ScenePointUpdatePuzzle { _attacherTags = [typeof(PuzzleSocket)], rawIndex = row }
                    ),
                }
            );
}
