/*
 * Checks how two kinds of case open. The street case is worked by the player's paw and judged by
 * its OnOpen event, its task and its hinge angle, while the attic case and its info panel are
 * opened by direct calls.
 */
using Housecat.Content.Props;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Locks;
using Housecat.Game.Quests.Tasks.Locks;

namespace Housecat.Game.Tests.Props;

public sealed class CaseTests
{
    [Fact]
    public void The_street_case_resists_a_swipe_and_springs_open_once_under_a_downward_pull()
    {
        var task = new TaskOpenStreetCase();
        using var game = new PropGame(Cases.StreetCase, new(0, 0, 0.45f), task);
        var (lid, openings) = (game.Find<StreetCase>(), 0);
        // Counted instead of flagged, so that a second opening would also fail the test.
        lid.OnOpen += () => openings++;
        game.Player.LookAt(lid).Hit().Wait(1);
        Assert.Equal(0, openings);

        // The downward turn is passed in as an action so that it takes place while the claws are
        // on the lid.
        game.Claw(lid, () => game.Player.Turn(0, up: -20).Wait(0.6f));
        game.RunSeconds(2);

        Assert.Equal(1, openings);
        Assert.True(task.IsCompleted);
        // After 2 seconds the lid must rest at 90 degrees or more, so it has not dropped shut
        // again.
        Assert.InRange(lid._hingeJoint.Angle, 90, 121);
    }

    [Fact]
    public void Opening_lifts_the_attic_lid_clear_and_swaps_the_question_mark_for_the_icon()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, Cases.AtticCase(), new(0, 0, 1));
            PropGame.Put(scene, Cases.ChestPanel(), new(1, 0, 1));
        });
        var panel = game.Find<OutsideChestInfoPanel>();
        Assert.False(panel.iconMeshRenderer.Enabled);

        game.Find<AtticCase>().Open();
        panel.Open();
        // The lid and the panel share this half second to finish, as the final values below are
        // compared exactly.
        game.RunSeconds(0.5f);

        Assert.True(game.Named("Lid").Require<Collider>().Bounds.Min.Z > 1.1f);
        Assert.Equal(
            (0f, true, 1f),
            (panel.unknownLabel.Alpha, panel.iconMeshRenderer.Enabled, panel.iconMeshRenderer.Material.Colour.A)
        );
    }
}
