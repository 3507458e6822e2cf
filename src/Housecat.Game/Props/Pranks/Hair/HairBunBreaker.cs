using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>A bun that drops off when the hair is cut close to it.</summary>
public sealed class HairBunBreaker : Component
{
    internal Joint _joint;
    internal Transform _origin;

    /// <summary>On the head until the bun drops off: a body on a joint lags behind it.</summary>
    internal Renderer? _renderer;

    /// <summary>Metres.</summary>
    internal float _distance;

    public bool IsBroken { get; private set; }

    /// <summary>Hides it under a helmet, unless it has dropped off.</summary>
    public void SetCovered(bool isCovered) => _renderer?.Enabled = IsBroken || !isCovered;

    public void TryToBreak(Vector3 position)
    {
        if (IsBroken || Vector3.DistanceSquared(_origin.Position, position) > _distance * _distance)
            return;

        IsBroken = true;
        SetCovered(false);
        if (_renderer is { Transform: var looks })
        {
            _origin.SetPose(looks.Position, looks.Rotation);
            looks.SetParent(_origin);
        }

        SceneObject.Layer = GameLayers.Dynamic;

        // While it is worn it passes through things, or it would snag on them and be left behind.
        _joint.Require<Rigidbody>().ExcludedLayers = default;
        _joint.Destroy();
    }
}
