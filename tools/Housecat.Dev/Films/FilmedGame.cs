using Housecat.Dev.Shots;
using Housecat.Engine;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Films;

/// <summary>
/// A game that is played for the camera, which misses nothing however long each picture takes to draw.
/// </summary>
internal sealed class FilmedGame(Runtime runtime, SceneType scene, Action<ImageTexture> keep) : TestGame(runtime, scene)
{
    public const int PicturesPerSecond = 20;

    /// <summary>
    /// How fast the eyes find a new target: they are there after about five times its inverse, in seconds.
    /// </summary>
    private const float Quickness = 7;

    /// <summary>Seconds.</summary>
    private const float Patience = 10;

    private Shutter? _shutter;
    private Vector2 _turningSpeed;
    private int _frame;

    private float FrameTime => 1f / Runtime.Time.TargetFrameRate;

    public void Roll()
    {
        for (var frame = 0; frame < Photographer.FramesForShadows; frame++)
            Runtime.RunFrame(FrameTime);
        _shutter = new Shutter(Runtime.Graphics, Runtime.Graphics.MainCamera!);
    }

    /// <summary>Turns the head towards it as a player would, for that many seconds.</summary>
    public void Watch(Spot target, float seconds)
    {
        var end = Runtime.Time.RealTime + seconds - FrameTime / 2;
        Watch(target, () => Runtime.Time.RealTime >= end);
    }

    public void Watch(Spot target, Func<bool> until)
    {
        for (var start = Runtime.Time.RealTime; !until(); )
        {
            if (Runtime.Time.RealTime - start > Patience)
                throw new TimeoutException($"The film waits in vain, with an eye on {target}.");

            var (now, then) = (Angles(Player.Eyes.Forward), Angles(target.Centre - Player.Eyes.Position));
            var rest = new Vector2(Scalar.DeltaAngle(now.X, then.X), then.Y - now.Y);
            _turningSpeed += Quickness * (Quickness * rest - 2 * _turningSpeed) * FrameTime;
            var turn = _turningSpeed * FrameTime;
            Player.Turn(turn.X, turn.Y);
        }
    }

    protected override void RunFrame()
    {
        var isPicture = _shutter is not null && _frame++ % (Runtime.Time.TargetFrameRate / PicturesPerSecond) == 0;
        if (isPicture)
            keep(_shutter!.Take(() => Runtime.RunFrame(FrameTime)));
        else
            Runtime.RunFrame(FrameTime, draw: false);
    }

    /// <summary>Degrees to the right and up.</summary>
    private static Vector2 Angles(Vector3 way) =>
        new Vector2(MathF.Atan2(way.X, way.Z), MathF.Atan2(way.Y, way.XZ.Length())) * Scalar.RadToDeg;
}
