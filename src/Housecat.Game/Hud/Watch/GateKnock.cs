using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Sound;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Hud.Watch;

/// <summary>On a gate: tells a cat that runs into it to look at its watch, which knows what opens it.</summary>
public sealed class GateKnock : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float Rest = 1.5f;

    /// <summary>Metres from the gate's middle to a cat that presses against it.</summary>
    private const float Near = 0.24f;

    internal InvisibleWall _wall;

    /// <summary>Metres.</summary>
    internal float _width;

    private PlayerMovement _cat;
    private CatWatchPC _watch;
    private AudioEventSystem _sounds;
    private float _quietUntil;

    private bool IsRunInto
    {
        get
        {
            var at = Transform.InverseTransformPoint(_cat.Transform.Position);
            var way = Transform.InverseTransformDirection(_cat.Transform.Forward);
            return MathF.Abs(at.X) < _width / 2 && MathF.Abs(at.Z) < Near && way.Z * at.Z < 0;
        }
    }

    public void Construct(PlayerMovement cat, CatWatchPC watch, AudioEventSystem sounds) =>
        (_cat, _watch, _sounds) = (cat, watch, sounds);

    protected override void OnFrame()
    {
        if (!_cat.IsMoving || Time.Now < _quietUntil || !_wall.Colliders[0].Enabled || !IsRunInto)
            return;

        _quietUntil = Time.Now + Rest;
        _sounds.PlayOnObject(_sounds.WoodStickFallLight, SceneObject);
        _watch.Remind();
    }
}
