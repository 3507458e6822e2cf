/*
 * Writes clip values to the two materials of a brush, its tip and its big drop. BucketHide turns
 * the clip on and sets its centre, top and radius; UnBucket clears the switch alone, so the old
 * values stay until the next BucketHide overwrites them.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Paints;

/// <summary>Hides the part of a brush that is down in a bucket. A held brush is drawn over everything.</summary>
public sealed class BucketClipper : Behaviour
{
    private static readonly ShaderProperty BucketClip = "_BucketClip";
    private static readonly ShaderProperty ClipCenter = "_ClipCenter";
    private static readonly ShaderProperty TopPanel = "_TopPanel";
    private static readonly ShaderProperty ClipDistance = "_ClipDistance";

    internal MeshRenderer bigDropRenderer;
    internal SkinnedMeshRenderer tipRenderer;

    /// <summary>
    /// Kept from the first use, so a renderer given another material later is not followed.
    /// </summary>
    private Material[] Materials => field ??= [tipRenderer.SharedMaterial, bigDropRenderer.SharedMaterial];

    public void BucketHide(Vector3 centerPoint, Vector3 topPoint, float clipRadius)
    {
        foreach (var material in Materials)
        {
            material.SetFloat(BucketClip, 1);
            material.SetVector(ClipCenter, centerPoint);
            material.SetVector(TopPanel, topPoint);
            material.SetFloat(ClipDistance, clipRadius);
        }
    }

    public void UnBucket()
    {
        foreach (var material in Materials)
            material.SetFloat(BucketClip, 0);
    }

    /// <summary>
    /// Starts unclipped, whatever the shared materials hold by then.
    /// </summary>
    protected override void OnStart() => UnBucket();
}
