/*
 * Tests how a party guest reacts to the cat: ducking and yowling at a swipe, following with his
 * eyes, turning round, and facing as placed when he is switched on again. The guest stands at one
 * fixed spot before the player, and the tests move the player about him and let time run.
 * Directions are compared by dot products or angles, with some room for the motion to settle.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Parties;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Tests.Props;

public sealed class PartyGuestTests
{
    /// <summary>
    /// The guest's place. The player's positions in the tests are chosen around it, so they must
    /// change with it.
    /// </summary>
    private static readonly Vector3 BeforeTheCat = new(0, 0, 0.65f);

    [Theory]
    [InlineData(CatPersona.FluffyTamsel, "TamselYowl")]
    [InlineData(CatPersona.ScratchyBrenvia, "BrenviaYowl")]
    [InlineData(CatPersona.SkinnyHarbeck, "HarbeckYowl")]
    [InlineData(CatPersona.SweetyOrmily, "OrmilyYowl")]
    public void A_swipe_lands_on_a_friend_who_ducks_complains_in_his_own_voice_and_sits_up_again(
        CatPersona who,
        string yowl
    )
    {
        using var game = new PropGame(() => Parties.Guest(who), BeforeTheCat);
        var guest = game.Find<PartyGuest>();

        game.Player.LookAt(Face(guest)).Press(MouseButton.Left);
        game.RunUntil(() => guest.IsDucking && game.Hears(yowl), withinSeconds: 1);
        // Waits for the ducking state before the celebrating one; without this step the last wait
        // could be met before he had gone down at all.
        game.RunUntil(() => guest._animator.CurrentState().IsNamed(PartyGuest.Ducking), withinSeconds: 1);
        game.RunUntil(() => guest._animator.CurrentState().IsNamed(PartyGuest.Celebrating), withinSeconds: 3);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(-0.7f)]
    public void His_eyes_follow_the_cat(float aside)
    {
        using var game = new PropGame(() => Parties.Guest(), BeforeTheCat);
        var eye = Bone(game.Find<PartyGuest>(), "LeftEye");

        // 0.7 aside at a depth of 0.65 is about 47 degrees off straight ahead.
        game.Player.StandAt(new(aside, 0, 0));
        game.RunSeconds(0.5f);

        // Measured to the camera, which is where the cat's own eyes are. A dot product of 0.98
        // allows about 11 degrees of error.
        var toCat = game.Runtime.Graphics.MainCamera!.Transform.Position - eye.Position;
        Assert.True(Vector3.Dot(eye.Forward, toCat.Normalized) > 0.98f);
    }

    [Fact]
    public void He_turns_round_to_a_cat_behind_him()
    {
        using var game = new PropGame(() => Parties.Guest(), BeforeTheCat);
        var guest = game.Find<PartyGuest>().Transform;

        // z 1.3 is as far behind him as the start was in front.
        game.Player.StandAt(new(0.2f, 0, 1.3f));
        game.RunSeconds(1.5f);

        // Height is dropped so that only the turn on the floor counts. His front is the negative
        // of Forward, unlike the eye bone's.
        var toCat = (game.Player.Position - guest.Position).WithY(0).Normalized;
        Assert.InRange(Vector3.Dot(-guest.Forward, toCat), 0.98f, 1);
    }

    [Fact]
    public void He_comes_back_facing_as_he_was_placed()
    {
        using var game = new PropGame(() => Parties.Guest(), BeforeTheCat);
        var guest = game.Find<PartyGuest>();
        var placed = guest.Transform.Rotation;

        game.Player.StandAt(new(0.2f, 0, 1.3f));
        game.RunSeconds(1.5f);
        // Proves that he has turned well away first, or the last check would pass for a guest who
        // never moved.
        Assert.True(Quaternion.Angle(placed, guest.Transform.Rotation) > 90);
        // No time runs between switching him on and the check, so he cannot have begun to turn to
        // the cat, who is still behind him.
        guest.SceneObject.SetActive(false);
        guest.SceneObject.SetActive(true);

        Assert.Equal(0, Quaternion.Angle(placed, guest.Transform.Rotation), 0.1f);
    }

    private static Vector3 Face(PartyGuest guest) => Bone(guest, "Head").Position;

    /// <summary>
    /// Looks the part up by name beneath the guest, so a renamed bone makes the test fail at once.
    /// </summary>
    private static Transform Bone(PartyGuest guest, string name) => guest.SceneObject.FindNamed(name)!.Transform;
}
