/*
 * Has the player fit two jigsaw pieces, reloads the game and checks that the same two places are
 * filled. A side task watches for pieces attached to sockets, and the award on its scene object
 * points at the scene point whose StateIndex is compared before and after the reload.
 */
using Housecat.Content.Props;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Jigsaws;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Attaching;

namespace Housecat.Game.Tests.Props;

public sealed class JigsawTests
{
    [Fact]
    public void Jigsaw_pieces_are_saved_one_by_one_and_are_back_in_place_after_a_reload()
    {
        // Created outside the quests factory because the award and the assertions need the same
        // instance.
        var row = new ScenePointUpdatePuzzle { _attacherTags = [typeof(PuzzleSocket)], rawIndex = 1 };
        using var game = new CatGame(
            scene => scene.Put(Jigsaws.Board(), 0, 0, 1.5f),
            quests: () =>
            {
                var quests = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: false);
                new SceneObject("Row", quests.ScenePointsParent).Add(row);
                new SceneObject("Task", quests.SideTasksParent)
                    .Add(
                        new TaskPuzzleAttachingByTag
                        {
                            _puzzleTags = [typeof(PuzzlePanel)],
                            rawIndex = 1,
                            IsCycled = true,
                        }
                    )
                    .SceneObject.Add(new AwardPuzzleChangeScenePointState { _scenePoint = row });
                return [quests];
            }
        );
        // Pieces 3 and 5 leave a gap at 4, so a restore that only counted pieces and filled the
        // first places would fail.
        foreach (var i in new[] { 3, 5 })
        {
            // The first interaction picks the piece up and the second puts it in its place.
            game.Player.StandBy(game.Thing($"Piece {i}").SceneObject).Interact();
            game.Player.StandBy(game.Thing($"Place {i}").SceneObject).Interact().Wait(1);
        }
        Assert.Equal(101, row.StateIndex);

        game.Reload();
        game.Player.Ready().Wait(2);
        Assert.Equal(
            [false, false, false, true, false, true],
            Enumerable.Range(0, 6).Select(i => game.Thing($"Place {i}").Get<ArticulationAttacher>().IsKeyAttached)
        );
        Assert.Equal(101, row.StateIndex);
    }
}
