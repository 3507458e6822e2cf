using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Locations.House;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Actors.States;
using Housecat.Game.Cat.Death;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Hud.Hints.Tags;
using Housecat.Game.Mechanisms.Breaking;

namespace Housecat.Play.Tests.House;

public class GrannyAtHomeTests
{
    [Fact]
    public void Left_in_peace_she_gets_through_her_day_without_losing_her_temper()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var knows = game.Scene.Require<ActorAI>().GetModule<ActorWorldStates>()!.WorldData;
        ActorState[] day =
        [
            GrannyFacts.Watched,
            GrannyFacts.Peered,
            GrannyFacts.Browsed,
            GrannyFacts.Swept,
            GrannyFacts.Phoned,
        ];
        game.RunFrames(2);

        game.RunUntil(() => knows.Holds(day) || !knows.Holds(PersonFacts.Calm), withinSeconds: 240);

        Assert.True(knows.Holds(day));
    }

    [Fact]
    public void A_plate_swiped_off_the_table_fetches_her_the_cat_wakes_in_its_cot_and_the_plate_has_counted_for_good()
    {
        var folder = Directory.CreateTempSubdirectory("housecat-");
        using (var game = TestGame.In(SceneType.GrannyHouseScene, folder.FullName))
        {
            game.AnswerWatch();
            var (plate, death) = (game.Scene.Require<BreakPlatesHintTag>(), game.Scene.Require<CatDeathAnimator>());
            new HouseWalkthrough(game).GetOnKitchenTable().WalkTo(plate, within: 0.45f).LookAt(plate).Hit();
            game.RunUntil(() => plate.Require<Breakable>().IsBreaked, withinSeconds: 3);

            game.Player.WalkTo(game.Player.Position + Vector3.UnitZ * 1.2f);
            var headStart = game.RunUntil(() => death.IsDead, withinSeconds: 25);
            Assert.True(headStart > 4, $"She was there in {headStart} s");
            game.AwaitNextScene();
            Assert.InRange(Vector3.Distance(game.Player.Position, Hall.Start), 0, 0.3f);
        }

        using (var relaunched = TestGame.In(SceneType.GrannyHouseScene, folder.FullName))
            Assert.Equal(1, relaunched.Task("Smash the plates").SubTaskCompletedCount);
        folder.Delete(recursive: true);
    }
}
