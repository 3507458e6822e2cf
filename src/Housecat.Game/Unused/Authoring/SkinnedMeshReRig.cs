using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Gives a new mesh the bones of an old one.</summary>
public sealed class SkinnedMeshReRig : Component
{
    internal SkinnedMeshRenderer _newMesh;
    internal SkinnedMeshRenderer _oldMesh;

    public void ReRig() => _newMesh.Bones = [.. _oldMesh.Bones];
}
