/*
 * Hands out a fixed set of cards through RingPool and owns their textures: InitializeTextures must
 * run before a card takes a picture, and OnDestroy disposes of them.
 */
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Cameras;

/// <summary>A camera's cards. When all are out, the oldest is used again.</summary>
public sealed class PhotocardObjectPool : RingPool<Photocard>
{
    internal Photocard[] _photocards = [];

    protected override Photocard[] Items => _photocards;

    public Photocard GetPhotocard() => Take();

    public void InitializeTextures(int resolution)
    {
        foreach (var (index, card) in _photocards.Index())
            card.CreateTexture(index, resolution);
    }

    protected override void OnDestroy()
    {
        // PhotocardTexture is null if InitializeTextures never ran.
        foreach (var card in _photocards)
            card.PhotocardTexture?.Dispose();
    }
}
