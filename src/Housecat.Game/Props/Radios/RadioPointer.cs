using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Radios;

/// <summary>The needle of the dial, which slides along its parent's Z axis.</summary>
public sealed class RadioPointer : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float SlideTime = 0.2f;

    /// <summary>Metres from the middle of the dial.</summary>
    public float PointerPosition { get; set; }

    public void SetPointerToPosition(float position) =>
        Tweens.Value(PointerPosition, position, SlideTime, value => PointerPosition = value).For(this);

    protected override void OnFrame()
    {
        if (Transform.LocalPosition.Z != PointerPosition)
            Transform.LocalPosition = Transform.LocalPosition with { Z = PointerPosition };
    }
}
