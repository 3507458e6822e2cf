/*
 * Presses switches as the player and checks both the quest task and the material values that show
 * the light. The bulb puzzle needs a certain set of switches, while the garland has one button
 * that alternates.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class LampTests
{
    [Fact]
    public void The_right_switches_light_every_bulb_and_the_lamp_and_one_more_undoes_it()
    {
        var task = new TaskButcherLightGame();
        using var game = new PropGame(SwitchedLamps.BulbPuzzle, new(0, 0, 0.6f), task);

        Flip(1);
        Flip(3);
        // Two of the three needed switches must not be enough, so the task depends on the last
        // one.
        Assert.False(task.IsCompleted);
        Flip(4);
        Assert.True(task.IsCompleted);
        Assert.All(
            game.Scene.FindAll<LightBulb>(),
            bulb => Assert.Equal(1, bulb.bulbMeshRenderer.SharedMaterials[1].GetFloat("_OnParameter"))
        );

        var lamp = game.Find<LightGameLogic>().tvLamp;
        Assert.Equal(lamp.activeColor, lamp.completeLamp.Material.Colour);
        // Switch 2 is not part of the solution, so pressing it must turn the lamp back to its
        // inactive colour.
        Flip(2);
        Assert.Equal(lamp.inactiveColor.G, lamp.completeLamp.Material.Colour.G, 0.001f);

        void Flip(int number) => game.Player.Interact(game.Named($"Switch {number}")).Wait(1);
    }

    [Fact]
    public void Each_press_toggles_the_garland()
    {
        var task = new TaskLightGarland { _typeTag = typeof(GarlandTumblerTag) };
        using var game = new PropGame(() => SwitchedLamps.Garland(), new(-0.9f, 1.3f, 0.6f), task);

        // The glow is compared exactly, so any change must be over within the wait of 1.5 seconds.
        foreach (var glow in new[] { 1, 0 })
        {
            game.Player.Interact(game.Named("Garland button")).Wait(1.5f);
            Assert.Equal(glow, game.Find<GarlandLogic>().garlandLightMaterial.GetFloat("_OnParameter"));
        }
        // Read after the second press, so switching the garland off again does not take the
        // completion back.
        Assert.True(task.IsCompleted);
    }
}
