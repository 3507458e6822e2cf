using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>A mesh as its bones bend it now, kept until they move.</summary>
internal sealed class PosedMesh : IDisposable
{
    private Skin? _skin;
    private (int Pose, Skin? Skin)? _shown;

    public Mesh Mesh { get; } = new("Posed");

    public Skin SkinOf(Mesh unbent) => Skin.Of(unbent, ref _skin);

    /// <summary>Returns whether it has to be bent anew for that.</summary>
    public bool Show(int pose)
    {
        var wanted = (pose, _skin);
        var isNew = _shown != wanted;
        _shown = wanted;
        return isNew;
    }

    public void Forget() => _skin = null;

    public void Dispose()
    {
        Mesh.Dispose();
        (_skin, _shown) = (null, null);
    }
}
