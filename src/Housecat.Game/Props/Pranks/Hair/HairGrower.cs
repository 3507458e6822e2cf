using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>Makes the water gun beside it grow hair.</summary>
public sealed class HairGrower : HairTool
{
    private WaterGun WaterGun => field ??= Require<WaterGun>();

    protected override void OnEnable() => WaterGun.OnHit += PaintHair;

    protected override void OnDisable() => WaterGun.OnHit -= PaintHair;
}
