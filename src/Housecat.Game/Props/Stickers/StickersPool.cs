using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Stickers;

/// <summary>The scene's stickers. When all are in use, the oldest is peeled off again.</summary>
public sealed class StickersPool : Behaviour
{
    internal Sticker[] _stickers = [];

    private int _next;

    /// <summary>A sticker is destroyed with what it is stuck to, so in the end there may be none.</summary>
    public Sticker? GetSticker()
    {
        for (var tries = 0; tries < _stickers.Length; tries++)
        {
            var sticker = _stickers[_next];
            _next = (_next + 1) % _stickers.Length;
            if (sticker.IsDestroyed)
                continue;

            BackStickerToPoolPosition(sticker);
            sticker.Initialize();
            sticker.SceneObject.SetActive(true);
            return sticker;
        }
        return null;
    }

    public void BackStickerToPoolPosition(Sticker sticker)
    {
        sticker.SceneObject.SetActive(false);
        sticker.Transform.SetParent(Transform);
    }

    protected override void OnWake()
    {
        foreach (var sticker in _stickers)
            sticker.SceneObject.SetActive(false);
    }
}
