using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>A mesh as its bones bend it now, kept until they move.</summary>
internal sealed class PosedMesh : IDisposable
{
    private Skin? _skin;
    private int _pose;

    public Mesh Mesh { get; } = new("Posed");

    /// <summary>Returns whether it has to be bent anew for that.</summary>
    public bool Show(Mesh unbent, int pose)
    {
        if (_skin == unbent.Skin && _pose == pose)
            return false;

        if (_skin != unbent.Skin)
            Mesh.TakeUnposed(unbent);
        (_skin, _pose) = (unbent.Skin, pose);
        return true;
    }

    public void Dispose()
    {
        Mesh.Dispose();
        _skin = null;
    }
}
