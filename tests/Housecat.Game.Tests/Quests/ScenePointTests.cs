/*
 * Checks how scene points switch tagged objects on and off, both after a load and while the scene
 * runs. With builds two cups, the first shown and the second hidden, and hangs the test's point
 * into a quest container. Cups then reads them in that order as two digits, 1 for on, so 10 means
 * that both are as they were built.
 */
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Tests.Quests;

public sealed class ScenePointTests
{
    /// <summary>For the states 0, 1 and 2: whether an object built shown, and one built hidden, is then on.</summary>
    [Theory]
    [InlineData(typeof(ScenePointUpdateActiveStateObjects), "10 00 10")]
    [InlineData(typeof(ScenePointInverseUpdateActiveStateObjects), "00 11 10")]
    [InlineData(typeof(ScenePointUpdateActiveStateObjectsOutside), "10 11 00")]
    [InlineData(typeof(ScenePointUpdateActiveStateObjectsOutsideWithDelay), "00 11 00")]
    public void A_switching_point_restores_its_objects_after_a_load(Type kind, string expected)
    {
        var point = (SwitchingScenePoint)Activator.CreateInstance(kind)!;
        using var game = With(point);

        // The query is lazy: states are changed and scenes reloaded only when string.Join walks
        // it, once and in order.
        var seen = Enumerable
            .Range(0, 3)
            .Select(state =>
            {
                point.ChangeState(state);
                game.Reload();
                game.RunSeconds(1.4f);
                return Cups(game);
            });

        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Fact]
    public void A_change_still_waiting_when_the_scene_ends_does_not_reach_into_the_next()
    {
        var point = new ScenePointUpdateActiveStateObjects { realizeDelay = 0.5f };
        using var game = With(point);

        point.RealChangeState(1);
        game.Reload();
        // This outlasts the half-second delay, so a change carried over from the old scene would
        // have turned the first cup off and given 00.
        game.RunSeconds(0.9f);

        Assert.Equal("10", Cups(game));
    }

    [Fact]
    public void What_the_story_brings_out_before_the_players_eyes_turns_up_in_a_puff()
    {
        var point = Changes.Showing<CupTag>();
        using var game = With(point, () => Crockery.Mug());
        // Lets the scene get going first, so that the change does not fall together with its load.
        game.RunSeconds(2);

        point.RealChangeState(1);
        game.RunSeconds(0.3f);
        Assert.Equal("11", Cups(game));
        Assert.Equal(2, Puffs());
        game.RunSeconds(2.5f);
        Assert.Equal(0, Puffs());

        int Puffs() => game.Scene.FindAll<ParticleSystem>().Count(effect => effect.SceneObject.Name == "Smoke");
    }

    /// <summary>
    /// Inactive cups must be included, or a hidden one would drop out of the string instead of
    /// showing as 0.
    /// </summary>
    private static string Cups(FixtureGame game) =>
        string.Concat(game.Scene.FindAll<CupTag>(includeInactive: true).Select(cup => cup.IsActiveAndEnabled ? 1 : 0));

    private static FixtureGame With(SwitchingScenePoint point, Func<SceneObject>? cup = null)
    {
        point._objectTags = [typeof(CupTag)];
        return new FixtureGame(
            scene =>
            {
                // The order here is the order of the digits in the expected strings.
                foreach (var isShown in new[] { true, false })
                    scene.Spawn(cup?.Invoke() ?? new SceneObject("Cup")).Add<CupTag>().SceneObject.SetActive(isShown);
            },
            quests: () =>
            {
                var quests = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: false);
                new SceneObject("Cups", quests.ScenePointsParent).Add(point);
                return [quests];
            }
        );
    }
}
