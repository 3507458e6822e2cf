/*
 * Hands out a fixed set of photo cards in rotation and manages their textures. InitializeTextures
 * creates one per card, and OnDestroy disposes of those that exist.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Painting.Photos;

/// <summary>A camera's cards. When all are out, the oldest is used again.</summary>
public sealed class PhotocardObjectPool : Component
{
    internal Photocard[] _photocards = [];

    private int _next;

    public Photocard GetPhotocard()
    {
        // Needs at least one card. With three, the calls return 0, 1, 2 and then 0 again, whether
        // or not that card is still in use.
        var card = _photocards[_next];
        _next = (_next + 1) % _photocards.Length;
        card.SceneObject.SetActive(true);
        return card;
    }

    public void InitializeTextures(int resolution)
    {
        foreach (var (index, card) in _photocards.Index())
            card.CreateTexture(index, resolution);
    }

    protected override void OnDestroy()
    {
        foreach (var card in _photocards)
            card.PhotocardTexture?.Dispose();
    }
}
