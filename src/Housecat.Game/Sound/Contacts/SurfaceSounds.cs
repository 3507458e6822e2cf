using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Sound.Contacts;

/// <summary>What each material means for <see cref="SoundParameters.SurfaceType"/>.</summary>
internal static class SurfaceSounds
{
    private const float Ordinary = 0f;
    private const float Soft = 1f;
    private const float Hard = 2f;

    public static float UnderClimbingPaw(SurfaceMaterial material) =>
        material == SurfaceMaterial.Fabric ? Soft : Ordinary;

    public static float UnderPaw(SurfaceMaterial material) =>
        material == SurfaceMaterial.Metal ? Hard : UnderClimbingPaw(material);

    public static float UnderProp(SurfaceMaterial material) =>
        material is SurfaceMaterial.Stone or SurfaceMaterial.Glass ? Hard : UnderPaw(material);
}
