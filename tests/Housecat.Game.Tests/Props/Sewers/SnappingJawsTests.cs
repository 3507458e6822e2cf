using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class SnappingJawsTests
{
    [Fact]
    public void The_crocodile_snaps_at_a_swipe_and_at_a_cat_in_its_mouth_and_opens_again()
    {
        using var game = new PropGame(() => Drains.Crocodile(), new(0, 0, 1.5f));
        var jaw = game.Named("Upper jaw").Transform;

        game.Player.StandAt(new(0, 0, 0.3f)).LookAt(new Vector3(0, 0.12f, 0.8f)).Press(MouseButton.Left);
        Snaps(below: 10);
        game.Player.Holding(Key.W, () => Snaps(below: 32));

        void Snaps(float below)
        {
            game.RunUntil(() => game.Hears(nameof(AudioEventSystem.BallFallStrong)), withinSeconds: 1);
            game.RunUntil(() => jaw.LocalEulerAngles.X < below, withinSeconds: 0.3f);
            game.RunUntil(() => jaw.LocalEulerAngles.X > 36, withinSeconds: 1);
            game.Player.Wait(1);
        }
    }
}
