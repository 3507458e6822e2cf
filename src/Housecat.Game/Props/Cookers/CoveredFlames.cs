using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Props.Cookers;

/// <summary>
/// Holds a ring of flames, and lets them spread under whatever covers them, or they would come out on top of an egg.
/// </summary>
public sealed class CoveredFlames : Behaviour
{
    /// <summary>Metres from the middle, where the tips of the flames are.</summary>
    private const float TipRadius = 0.06f;

    /// <summary>Metres above the flames' foot, up to which something is on the ring.</summary>
    private const float Reach = 0.04f;
    private const int Feelers = 8;
    private const int FeelersForCover = 3;

    /// <summary>Per second.</summary>
    private const float SpreadSpeed = 5f;

    private static readonly Vector3 Spread = new(1.5f, 0.3f, 1.5f);

    private float _cover;

    protected override void OnFrame()
    {
        var cover = Scalar.MoveTowards(_cover, IsCovered() ? 1f : 0f, SpreadSpeed * Time.DeltaTime);
        if (cover == _cover)
            return;
        _cover = cover;
        Transform.LocalScale = Vector3.Lerp(Vector3.One, Spread, cover);
    }

    private bool IsCovered()
    {
        if (!Transform.Children[0].SceneObject.IsActiveSelf)
            return false;

        var covered = 0;
        for (var i = 0; i < Feelers; i++)
        {
            var (sin, cos) = float.SinCosPi(2f * i / Feelers);
            var foot = Transform.Position + new Vector3(sin, 0f, cos) * TipRadius;
            if (Physics.Raycast(foot, Vector3.Up, Reach, LayerMask.Of(GameLayers.Dynamic), QueryTriggers.Ignore))
                covered++;
        }
        return covered >= FeelersForCover;
    }
}
