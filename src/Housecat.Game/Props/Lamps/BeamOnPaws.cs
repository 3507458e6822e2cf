using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Props.Lamps;

/// <summary>Lights up the cat's paws while it is in a lamp's beam, which leads along -Z.</summary>
public sealed class BeamOnPaws : Behaviour
{
    /// <summary>Degrees from the beam's middle to its edge.</summary>
    internal float _width;

    /// <summary>Metres.</summary>
    internal float _reach;

    /// <summary>What the paws' own colour is multiplied by, right before the lamp.</summary>
    internal Colour _tint;

    private CatVisualController? _catVisualController;

    public void Construct(CatVisualController? catVisualController) => _catVisualController = catVisualController;

    protected override void OnFrame()
    {
        if (Graphics.MainCamera is { } camera)
            Shine(Strength(camera.Transform.Position));
    }

    protected override void OnDisable() => Shine(0f);

    private void Shine(float strength) => _catVisualController?.Light = Colour.Lerp(Colour.White, _tint, strength);

    private float Strength(Vector3 cat)
    {
        var way = cat - Transform.Position;
        var angle = Vector3.Angle(-Transform.Forward, way);
        return Scalar.Clamp01(3f * (1f - angle / _width)) * Scalar.Clamp01(2f * (1f - way.Length() / _reach));
    }
}
