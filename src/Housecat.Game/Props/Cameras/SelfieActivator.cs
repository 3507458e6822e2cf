using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Cameras;

/// <summary>Knows when a camera faces the player, and then puts a cat in its picture.</summary>
public sealed class SelfieActivator : Behaviour
{
    internal InstantCamera InstantCamera;
    internal Renderer SelfiePhotoMesh;

    /// <summary>The way the lens looks.</summary>
    internal Vector3 LocalDirection = Vector3.UnitZ;

    /// <summary>The cosine of the widest angle that is still a selfie.</summary>
    internal float MinDirectionSimilarity = 0.4f;

    public event Action<SelfieActivator>? OnSelfieTaken;

    public bool IsSelfieMode { get; private set; }

    protected override void OnStart() => InstantCamera.OnPhotoTaken += OnPhoto;

    protected override void OnDestroy() => InstantCamera.OnPhotoTaken -= OnPhoto;

    protected override void OnFrame()
    {
        var toPlayer = ((Graphics.MainCamera?.Transform ?? Transform).Position - Transform.Position).Normalized;
        IsSelfieMode = MinDirectionSimilarity < Vector3.Dot(toPlayer, Transform.TransformDirection(LocalDirection));
        SelfiePhotoMesh.Enabled = IsSelfieMode;
    }

    private void OnPhoto(InstantCamera camera)
    {
        if (IsSelfieMode)
            OnSelfieTaken?.Invoke(this);
    }
}
