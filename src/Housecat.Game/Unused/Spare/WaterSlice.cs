/*
 * Cuts the volume's mesh at the floater's plane whenever the floater has moved, and shows the
 * result in a child object. That object is made at the first successful cut and then reused, as
 * later cuts write into the mesh it already shows. It is destroyed when a cut fails or the slicer
 * is switched off.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Shows the part of a liquid's volume that lies below the floater, as a mesh of its own.</summary>
public sealed class WaterSlice : FloaterFollower
{
    public bool IsSlicerActive;

    internal MeshRenderer _waterVolume;
    internal Material _crossSectionMaterial;

    private readonly MeshSlicer _slicer = new();
    private readonly Mesh _cut = new("Lower hull");
    private SceneObject? _lowerHull;

    protected override void OnUpdate()
    {
        if (!IsSlicerActive)
            RemoveHull();
        else if (TakeFloaterMove())
            Slice();
    }

    private void Slice()
    {
        var volume = _waterVolume.Transform;
        // The cut happens in the mesh's unscaled space, where a normal has to be multiplied by the
        // scale to stay square to its plane. With a scale of (1, 2, 1), (0.6, 0.8, 0) becomes
        // (0.6, 1.6, 0) before it is normalised.
        var normal = (volume.InverseTransformDirection(_floater.Up) * volume.LossyScale).Normalized;
        var plane = new Plane(normal, -Vector3.Dot(normal, volume.InverseTransformPoint(_floater.Position)));
        if (!_slicer.Cut(_waterVolume.Mesh!, plane, _cut))
        {
            RemoveHull();
            return;
        }

        if (_lowerHull is null)
        {
            _lowerHull = new SceneObject(_cut.Name, SceneObject) { Layer = SceneObject.Layer };
            _lowerHull.Add(new MeshRenderer(_cut, [.. _waterVolume.SharedMaterials, _crossSectionMaterial]));
        }
        // Copied in world terms, because the hull is a child of this object and not of the volume.
        _lowerHull.Transform.SetPose(volume.Position, volume.Rotation);
        _lowerHull.Transform.SetLossyScale(volume.LossyScale);
    }

    private void RemoveHull()
    {
        _lowerHull?.Destroy();
        // Cleared so that the next successful cut makes a new object.
        _lowerHull = null;
    }
}
