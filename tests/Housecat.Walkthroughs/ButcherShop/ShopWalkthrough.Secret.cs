/*
 * Plays the quest tasks of the den and the vault by steering the player through fixed spots.
 * SecretStep only picks a delegate by task name and gives null for a name it does not know, so
 * nothing moves until that delegate is run. Den and Vault give coordinates relative to their
 * rooms, which every step here uses to place or aim the player.
 */
using Housecat.Content.Locations.ButcherShop;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.ButcherShop;

// The secret room and the vault.
internal sealed partial class ShopWalkthrough
{
    private Action? SecretStep(QuestTask task) =>
        task.TaskName switch
        {
            "Match the plugs" => MatchPlugs,
            "Light all five bulbs" => LightBulbs,
            "Guess the password" => TypePassword,
            "The Golden Sausage" => ToppleTrophy,
            "Take your throne" => () => TakeThrone(task),
            _ => null,
        };

    private Vector3 Den(float x, float z, float y = 0) => In("Butcher's den", x, z, y);

    private Vector3 Vault(float x, float z, float y = 0) => In("Vault", x, z, y);

    private void MatchPlugs()
    {
        Player.StandAt(Home(3.2f, 1.6f)).WalkTo(Den(1, 1.6f), withinSeconds: 6);
        for (var number = 1; number <= 3; number++)
        {
            var plug = Thing($"Plug {number}");
            // X stays at 3.82 and only Z comes from the plug, so the player slides along the row
            // and stands level with each plug in turn.
            Player.StandAt(Den(3.82f, 0) with { Z = plug.Transform.Position.Z });
            Use(plug);
            Use(Thing($"Socket {number}")).Wait(0.6f);
        }
    }

    private void LightBulbs()
    {
        Player.StandAt(Den(4, 1.2f));
        Array.ForEach(All<WinningSwitchTag>(), rocker => Use(rocker));
    }

    private void TypePassword()
    {
        Player.StandAt(Den(1.2f, 3.2f));
        // The digits come from the scene's own Founded value and are pressed in its order; a digit
        // 4, for example, becomes "Pad 4".
        Use([.. ButcherShopScene.Founded.Select(digit => $"Pad {digit}")]);
    }

    private void ToppleTrophy()
    {
        Player.StandAt(Den(2.3f, 3.2f)).WalkTo(Vault(2.3f, 1), withinSeconds: 6).WalkTo(Vault(2.8f, 2.1f));
        Player.JumpTo(Vault(2.8f, 2.52f)).JumpTo(Vault(2.75f, 2.9f));
        Player.LookAt(The<TrophyTag>()).Hit().Wait(1);
    }

    private void TakeThrone(QuestTask task)
    {
        Player.Wait(1).StandAt(Vault(2.3f, 1)).WalkTo(Vault(2.3f, 3)).JumpTo(Vault(2.3f, 3.5f));
        Player.LookAt(Vault(2.3f, 4.8f, y: 1)).Press(Key.Space);
        Carry(task, Vault(2.3f, 4.5f));

        // Nobody lets go of the key before it gets dark.
        Player.Hold(Key.W, 0.5f).Wait(1.5f);
    }
}
