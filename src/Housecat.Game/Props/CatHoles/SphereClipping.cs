using Housecat.Engine.Graphics.Materials;

namespace Housecat.Game.Props.CatHoles;

/// <summary>Keeps a hole's particle curtain from showing outside its opening.</summary>
internal static class SphereClipping
{
    /// <summary>Metres.</summary>
    private const float Radius = 0.25f;

    public static void Apply(IEnumerable<Material> materials, Vector3 centre)
    {
        foreach (var material in materials)
            material.SetVector("_SphereClipping", new Vector4(centre, Radius));
    }
}
