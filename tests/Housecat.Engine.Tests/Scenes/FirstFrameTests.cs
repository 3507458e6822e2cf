using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tests.Scenes;

/// <summary>The smallest whole program on the engine: a runtime, an object and a second of frames.</summary>
public sealed class FirstFrameTests
{
    [Fact]
    public void A_spawned_object_moves_with_the_frames()
    {
        using var runtime = new Runtime();
        var ball = new SceneObject("Ball");
        ball.Add(new Roller { Speed = 2f });
        runtime.Scene.Spawn(ball);

        for (var frame = 0; frame < 60; frame++)
            runtime.RunFrame(1f / 60f);

        Assert.Equal(2f, ball.Transform.Position.Z, tolerance: 0.05f);
    }

    private sealed class Roller : Behaviour
    {
        /// <summary>Metres a second.</summary>
        public float Speed;

        protected override void OnFrame() => Transform.Position += Transform.Forward * (Speed * Time.DeltaTime);
    }
}
