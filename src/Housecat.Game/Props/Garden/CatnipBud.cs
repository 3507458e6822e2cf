using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Garden;

/// <summary>
/// A squeeze brings it to the nose, and the cat nibbles at it. Enough is left of it for whoever else wants some.
/// </summary>
public sealed class CatnipBud : Behaviour
{
    private const int Nibbles = 3;

    /// <summary>Seconds.</summary>
    private const float NibbleTime = 0.35f;

    /// <summary>In the view's space, in metres: where it is nibbled at, and how far it is drawn in each time.</summary>
    private static readonly Vector3 BeforeNose = new(0f, -0.05f, 0.27f);
    private static readonly Vector3 Bite = new(0f, -0.035f, -0.05f);

    internal Transform _look;
    internal ParticleSystem _crumbs;

    private AudioEventSystem _audioEventSystem;
    private bool _isNibbled;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => new PawTrigger(Require<SurfaceMarker>(), Nibble) { NeedsGrab = true }.Listen();

    protected override void OnDisable()
    {
        _isNibbled = false;
        _look.LocalPosition = Vector3.Zero;
    }

    private void Nibble()
    {
        if (_isNibbled || Graphics.MainCamera is not { Transform: var eyes })
            return;

        _isNibbled = true;
        _audioEventSystem.PlayOnObject(_audioEventSystem.CatEat, SceneObject);
        StartRoutine(Nibble(eyes));
    }

    private IEnumerator<Wait> Nibble(Transform eyes)
    {
        var bitten = 0;
        for (var time = 0f; time < Nibbles * NibbleTime; time += Time.DeltaTime)
        {
            var (share, nibble) = (time / (Nibbles * NibbleTime), time / NibbleTime);
            var nearness = MathF.Min(1f, 4f * MathF.Min(share, 1f - share));
            var bite = MathF.Sin(nibble % 1f * MathF.PI);
            _look.Position = Vector3.Lerp(
                Transform.Position,
                eyes.TransformPoint(BeforeNose + Bite * bite),
                nearness * nearness * (3f - 2f * nearness)
            );
            if (nibble > bitten + 0.5f)
            {
                bitten++;
                _crumbs.Transform.Position = _look.Position;
                _crumbs.Play();
            }
            yield return Wait.Frame;
        }

        _look.LocalPosition = Vector3.Zero;
        _isNibbled = false;
    }
}
