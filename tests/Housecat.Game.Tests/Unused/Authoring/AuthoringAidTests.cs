/*
 * Exercises four authoring aids, each in a small game of its own: a flying ghost mode, a binary
 * log, a tool that moves scale into a collider, and a controller that writes clipping data to
 * materials. The tests share no running state. Each sets its aid up in code, triggers it through
 * keys, frames or a direct call, and compares the outcome with worked-out numbers.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Unused.Authoring;

namespace Housecat.Game.Tests.Unused;

public sealed class AuthoringAidTests
{
    private static readonly Vector3 Wall = new(0f, 0f, 3f);

    [Fact]
    public void Ghost_mode_flies_through_a_wall_and_gives_the_body_back()
    {
        using var game = new CatGame(scene => CatGame.Block(scene, Vector3.Forward, new(2, 2, 0.2f)));
        var player = game.Player;
        game.Spawn(
            new GhostModeController
            {
                locomotion = player.Locomotion,
                leftThumbstickInput = InputAction.Stick("Fly", Key.I, Key.K, Key.J, Key.L),
                rightThumbstickInput = InputAction.Stick("Steer", Key.T, Key.V, Key.C, Key.B),
                ghostModeButtonInput = new("Ghost", Key.G),
                boostButtonInput = new("Boost", Key.LeftShift),
            }
        );

        // The first G lets the cat fly past the block, which stands round z = 1, and the second
        // gives the body back before it lands.
        player.Wait(0.1f).Press(Key.G).Hold(Key.I, 0.2f).Hold(Key.T, 0.1f).Press(Key.G).Land();
        Assert.Equal(3, player.Position.Z, 0.1f);

        // Walking back now stops at 1.2, just beyond the block's far face at 1.1, which shows that
        // collisions work again.
        Assert.Equal(1.2f, player.Hold(Key.S, 2).Position.Z, 0.03f);
    }

    [Fact]
    public void A_short_binary_record_is_dumped_without_the_tail_of_a_longer_one()
    {
        var proxy = new LoggerProxy<AuthoringAidTests>();
        using var game = new FixtureGame(scene =>
        {
            scene.Container.BindAs<BaseLoggerProxy>(proxy);
            scene.Spawn(new SceneObject("Logger")).Add<BinaryLogger>();
        });

        // The long record goes first, so that bytes left over from it would show up in the second
        // dump.
        foreach (var text in new[] { "a long text", "" })
        {
            proxy.BeginWrite();
            proxy.WriteData(text);
            game.RunFrames(2);
        }

        // The pattern is anchored at both ends and allows seven bytes, the first four of them
        // free, so a leftover tail would fail it.
        Assert.Matches("^D/Veskarn: (..-){4}01-54-00$", game.Messages.Last(line => line.StartsWith("D/")));
    }

    [Fact]
    public void A_scale_survives_a_round_trip_through_a_capsule()
    {
        using var game = new FixtureGame();
        var tool = game.Spawn(new ScaleToColliderSize { colliderType = ColliderType.Capsule });
        var capsule = tool.SceneObject.Add<CapsuleCollider>();
        tool.Transform.LocalScale = new(1f, 2f, 1f);

        tool.Execute();
        // Height 2 times the Y scale of 2 gives 4, the radius stays at 0.5 under an X and Z scale
        // of 1, and the scale itself becomes one.
        Assert.Equal((4f, 0.5f, Vector3.One), (capsule.Height, capsule.Radius, tool.Transform.LocalScale));
        tool.ExecuteBack();
        Assert.Equal((2f, new Vector3(1f, 2f, 1f)), (capsule.Height, tool.Transform.LocalScale));
    }

    [Fact]
    public void The_set_up_aid_clips_materials_round_itself()
    {
        using var game = new FixtureGame();
        var renderer = new ParticleRenderer();

        game.Spawn(new DebugDoorFXController { renderers = [renderer] }, Wall).UpdateMaterials();

        Assert.Equal(new Vector4(Wall, 0.25f), renderer.SharedMaterial.GetVector("_SphereClipping"));
    }
}
