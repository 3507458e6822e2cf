/*
 * Turns a surface's material into the number sent as SurfaceType, with one method for each kind of
 * contact. UnderClaws is the base: the other three pick out the materials they treat differently
 * and leave the rest to it, so a change there can reach them all.
 */
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Sound.Contacts;

/// <summary>What each material means for <see cref="SoundParameters.SurfaceType"/>.</summary>
internal static class SurfaceSounds
{
    private const float Ordinary = 0f;
    private const float Soft = 1f;
    private const float Hard = 2f;
    private const float Tiles = 3f;
    private const float Lawn = 4f;

    public static float UnderClaws(SurfaceMaterial material) =>
        material is SurfaceMaterial.Fabric or SurfaceMaterial.Grass ? Soft : Ordinary;

    public static float UnderScratchingPaw(SurfaceMaterial material) =>
        material == SurfaceMaterial.Metal ? Hard : UnderClaws(material);

    /// <summary>
    /// Grass is caught here before UnderClaws could make it Soft, so it gives 4 under a paw but 1
    /// under claws or a prop.
    /// </summary>
    public static float UnderPaw(SurfaceMaterial material) =>
        material switch
        {
            SurfaceMaterial.Metal => Hard,
            SurfaceMaterial.Stone or SurfaceMaterial.Glass => Tiles,
            SurfaceMaterial.Grass => Lawn,
            _ => UnderClaws(material),
        };

    /// <summary>
    /// Stone and Glass count as Hard here, not as Tiles, which is a value for paws.
    /// </summary>
    public static float UnderProp(SurfaceMaterial material) =>
        material is SurfaceMaterial.Stone or SurfaceMaterial.Glass or SurfaceMaterial.Metal
            ? Hard
            : UnderClaws(material);
}
