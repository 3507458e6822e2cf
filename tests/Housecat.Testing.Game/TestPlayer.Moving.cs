using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Testing.Game;

// Looking, walking, jumping and climbing.
public sealed partial class TestPlayer
{
    /// <summary>The eyes move a little as the head turns, so the aim is taken more than once.</summary>
    private const int AimingTries = 3;

    /// <summary>Degrees to the right and up.</summary>
    public TestPlayer Turn(float right, float up = 0f)
    {
        game.RunUntil(() => game.Input.IsPointerCaptured, withinSeconds: 1f);
        var degreesPerPixel = DesktopControls.DegreesPerPixel * Movement.MouthSensityFromSettings;
        game.Input.MoveMouseBy(new Vector2(right, up) / degreesPerPixel);
        game.RunFrames();
        return this;
    }

    public TestPlayer LookAt(Spot target)
    {
        for (var i = 0; i < AimingTries; i++)
        {
            var way = target.Centre - Eyes.Position;
            Turn(YawTo(way), Elevation(way) - Elevation(Eyes.Forward));
        }

        return this;
    }

    /// <summary>Turns a degree a frame.</summary>
    public TestPlayer Sweep(int right, int up = 0)
    {
        var steps = Math.Max(Math.Abs(right), Math.Abs(up));
        for (var i = 0; i < steps; i++)
            Turn((float)right / steps, (float)up / steps);
        return this;
    }

    /// <summary>Turns towards it without looking up or down.</summary>
    public TestPlayer Face(Spot target) => Turn(YawTo(target.Centre - Position));

    /// <summary>
    /// Walks in a straight line until it is that near, measured on the level; it climbs what is in the way, if it can.
    /// </summary>
    public TestPlayer WalkTo(Spot target, float within = 0.1f, float withinSeconds = 20f) =>
        Ready().Face(target).Holding(Key.W, () => KeepOnTo(target, within, withinSeconds)).Land();

    public TestPlayer WalkAlong(params Spot[] route) => route.Aggregate(this, (player, spot) => player.WalkTo(spot));

    /// <summary>Jumps, and waits for the landing.</summary>
    public TestPlayer Jump() => TakeOff().Land();

    /// <summary>
    /// Jumps forward from where it stands, steers towards the spot in the air, and walks what is left of the way.
    /// </summary>
    public TestPlayer JumpTo(Spot target) =>
        Ready().Face(target).Holding(Key.W, () => TakeOff().KeepOnTo(target, within: 0.1f, withinSeconds: 3f)).Land();

    /// <summary>
    /// Goes straight on up the wall ahead, and jumps at it if need be, until it stands on something at least that high.
    /// </summary>
    public TestPlayer ClimbTo(float height)
    {
        var (place, since) = (Ready().Position, Now);
        return Holding(
                Key.W,
                () =>
                {
                    game.RunUntil(() => IsUp(), withinSeconds: 10f);
                    Wait(0.1f);
                }
            )
            .Land();

        bool IsUp()
        {
            if (Vector3.Distance(place, Position) > 0.05f)
                (place, since) = (Position, Now);
            else if (Now - since > 0.3f)
            {
                game.Input.Tap(Key.Space);
                since = Now;
            }
            return Position.Y > height - 0.03f && Movement.IsGrounded;
        }
    }

    /// <summary>Waits until it has come to rest on something.</summary>
    public TestPlayer Land()
    {
        game.RunFrames(2);
        game.RunUntil(() => Movement.IsGrounded && MathF.Abs(Movement.Rigidbody.Velocity.Y) < 0.05f, withinSeconds: 5f);
        return Wait(0.15f);
    }

    private float Now => game.Runtime.Time.RealTime;

    private static float Elevation(Vector3 way) => MathF.Atan2(way.Y, way.XZ.Length()) * Scalar.RadToDeg;

    private float LevelDistanceTo(Spot target) => (target.Centre - Position).XZ.Length();

    private float YawTo(Vector3 way) =>
        Scalar.DeltaAngle(Movement.Transform.EulerAngles.Y, MathF.Atan2(way.X, way.Z) * Scalar.RadToDeg);

    private void KeepOnTo(Spot target, float within, float withinSeconds)
    {
        var deadline = Now + withinSeconds;
        while (LevelDistanceTo(target) > within)
        {
            if (Now > deadline)
                throw new TimeoutException($"The cat got only as far as {Position} on its way to {target}.");
            Face(target);
        }
    }

    private TestPlayer TakeOff()
    {
        Press(Key.Space);
        game.RunUntil(() => !Movement.IsGrounded, withinSeconds: 1f);
        return this;
    }
}
