/*
 * Lays three letter cubes in a row to spell CAT, then pulls the middle one out and checks which
 * cubes still hold an approved word.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Props.SmartCubes;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class SmartCubeTests
{
    /// <summary>Metres. It leaves nearly a cube's width between two cubes.</summary>
    private const float Spacing = 0.22f;

    [Fact]
    public void Cubes_set_down_in_order_spell_the_word_and_a_gap_withdraws_the_rest()
    {
        var task = new TaskMakeSmartCubeWordTag { SubTaskCount = 1 };
        using var game = DeviceGames.With(scene => scene.Put(SmartCubes.Jumbled("CAT"), 0, 0, -1), task);
        var cubes = "CAT".Select(letter => game.Thing($"Cube {letter}").Get<SmartCube>()).ToArray();
        // The word is laid from its last letter: T at 0.44 m, A at 0.22 m, C at 0. The task must
        // stay open until the third cube is down.
        foreach (var i in new[] { 2, 1, 0 })
        {
            Assert.False(task.IsCompleted);
            game.Player.StandBy(cubes[i]).Interact();
            game.Player.StandAt(new(i * Spacing, 0, 1))
                .LookAt(new Vector3(i * Spacing, 0.15f, 2))
                .Wait(0.5f)
                .Drop()
                .Wait(1);
        }
        Assert.True(task.IsCompleted);

        game.Player.LookAt(cubes[1]).Interact().Hold(Key.S, 0.5f);
        // Only the C keeps an entry; without the A between them, the T loses its own as well.
        Assert.Equal([1, 0, 0], cubes.Select(cube => cube.ApprovedChainQuests.Count));
    }
}
