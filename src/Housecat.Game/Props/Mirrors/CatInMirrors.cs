using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mirrors;

/// <summary>
/// Stands where the cat does, and is drawn only by a <see cref="LookingGlass"/>, in place of the paws that the player
/// sees.
/// </summary>
public sealed class CatInMirrors : Behaviour
{
    internal Transform _feet;
    internal Transform _head;

    /// <summary>Metres from its feet to its eyes, which go where the player's are.</summary>
    internal float _eyesAhead;

    /// <summary>What the player sees of the cat.</summary>
    internal Renderer[] _paws = [];

    private Renderer[] _likeness = [];

    internal void Appear() => Show(isInMirror: true);

    internal void Disappear() => Show(isInMirror: false);

    protected override void OnWake()
    {
        _likeness = GetAllInChildren<Renderer>(includeInactive: true);
        Disappear();
    }

    protected override void OnLateFrame()
    {
        // From the head's side, which stays level when it looks straight down.
        var forward = Vector3.Cross(_head.Right, Vector3.Up).Normalized;
        Transform.Position = _feet.Position - forward * _eyesAhead;
        Transform.Rotation = Quaternion.LookRotation(forward);
    }

    private void Show(bool isInMirror)
    {
        foreach (var part in _likeness)
            part.ForceRenderingOff = !isInMirror;
        foreach (var paw in _paws)
            paw.ForceRenderingOff = isInMirror;
    }
}
