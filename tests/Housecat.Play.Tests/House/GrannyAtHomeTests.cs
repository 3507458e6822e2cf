using Housecat.Content.Characters.Granny;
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

        game.RunUntil(() => knows.Holds(day) || !knows.Holds(GrannyFacts.Calm), withinSeconds: 240);

        Assert.True(knows.Holds(day));
    }

    [Fact]
    public void A_plate_broken_in_the_kitchen_fetches_her_from_the_sofa_and_the_cat_wakes_in_its_cot()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var scene = game.Scene;
        game.Player.Wait(4).StandAt(scene.FindNamed("Kitchen")!.Transform.Position + new Vector3(1.6f, 0, 3));

        scene.FindAll<BreakPlatesHintTag>()[0].Require<Breakable>().Break();

        var headStart = game.RunUntil(() => scene.Require<CatDeathAnimator>().IsDead, withinSeconds: 25);
        Assert.True(headStart > 6, $"She was there in {headStart} s");
        game.AwaitNextScene();
        Assert.InRange(Vector3.Distance(game.Player.Position, Hall.Start), 0, 0.3f);
    }
}
