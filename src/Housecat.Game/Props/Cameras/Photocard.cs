/*
 * Copies a shot into a texture of the card's own, so that the camera can reuse its single texture
 * for the next shot without changing cards already pulled out. CreateTexture must run before
 * SetupPhoto, which throws otherwise.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Cameras;

/// <summary>A loose card that keeps its own copy of a picture.</summary>
public sealed class Photocard : Component
{
    internal MeshRenderer _renderer;
    internal Rigidbody _rb;

    public Rigidbody Rigidbody => _rb;

    public RenderTexture? PhotocardTexture { get; private set; }

    public void CreateTexture(int index, int resolution) =>
        PhotocardTexture = new RenderTexture(resolution, resolution) { Name = $"Photocard {index}" };

    public void SetupPhoto(Texture photo)
    {
        var copy = PhotocardTexture ?? throw new InvalidOperationException($"{this} has no texture yet.");
        // A card that is used again has its earlier picture overwritten here.
        Graphics.Commands.Copy(photo, copy);
        _renderer.Material.Texture = PhotocardTexture;
    }
}
