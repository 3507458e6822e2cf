/*
 * Writes pictures as JPEG files into twelve numbered slots, so that the thirteenth replaces the
 * first. The next slot's number is kept in the settings. SaveTextureToFile takes that number,
 * advances it and gets the pixels, and Finish then writes the file and tells the caller. Loading
 * goes by id alone and doesn't consult the counter.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Housecat.Engine;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Storage;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps the last dozen pictures that it is given as files in the data folder.</summary>
public static class PhotoSaver
{
    public const int MAX_PHOTO_COUNT = 12;
    public const string FOLDER_NAME = "InstantPhotos";
    public const string PHOTO_NAME = "Photo ({0}).jpg";
    public const string PHOTO_COUNT = "PHOTO_COUNT";

    private const int Quality = 95;

    /// <summary>The id that the next photo gets.</summary>
    public static int GetPhotoCount()
    {
        var settings = Runtime.Current.Settings;
        if (!settings.Has(PHOTO_COUNT))
            settings.SetInt(PHOTO_COUNT, 0);
        return settings.GetInt(PHOTO_COUNT, 0);
    }

    public static void SetPhotoCount(int count)
    {
        Runtime.Current.Log.Info($"BEGORE: {count}");
        // One subtraction is enough for the step of one made by a save: 11 + 1 = 12 becomes 0. A
        // count of 24 or more would stay out of range.
        if (count >= MAX_PHOTO_COUNT)
            count -= MAX_PHOTO_COUNT;
        Runtime.Current.Log.Info($"AFTER: {count}");
        Runtime.Current.Settings.SetInt(PHOTO_COUNT, count);
    }

    /// <summary>Within the data folder.</summary>
    public static string PhotoPath(int id) =>
        $"{FOLDER_NAME}/{string.Format(CultureInfo.InvariantCulture, PHOTO_NAME, id)}";

    public static bool HasPhoto(int id) => Runtime.Current.DataFolder.Exists(PhotoPath(id));

    /// <summary>Null if the file is missing or is no picture.</summary>
    public static ImageTexture? LoadPhoto(int id) =>
        Runtime.Current.DataFolder.ReadBytes(PhotoPath(id)) is { } file ? ImageTexture.Decode(file) : null;

    public static bool TryLoadPhoto(int id, [NotNullWhen(true)] out ImageTexture? texture) =>
        (texture = LoadPhoto(id)) is not null;

    /// <param name="done">Told whether the file was written.</param>
    public static void SaveTextureToFile(Texture? texture, bool asynchronous, Action<bool>? done = null)
    {
        // Turned down before an id is taken, so a null, disposed or wrongly formatted texture uses
        // up no slot.
        if (texture is not { IsDisposed: false, Format: TextureFormat.Rgba8 })
        {
            done?.Invoke(false);
            return;
        }

        var (id, graphics) = (GetPhotoCount(), Runtime.Current.Graphics);
        // Advanced before the pixels arrive, so that another save begun during a pending readback
        // gets a different id. A failed write uses up its slot too.
        SetPhotoCount(id + 1);
        // A texture that isn't a RenderTexture has to be an ImageTexture, or the cast throws.
        if (texture is not RenderTexture drawn)
            Finish((ImageTexture)texture);
        else if (asynchronous)
            graphics.RequestReadback(drawn, Finish);
        else
            Finish(graphics.ReadPixels(drawn));

        // Shared by the three ways of getting pixels. It uses the id captured above, since the
        // stored counter has already moved on.
        void Finish(ImageTexture image)
        {
            var isWritten = TryWrite(id, image);
            done?.Invoke(isWritten);
        }
    }

    private static bool TryWrite(int id, ImageTexture image)
    {
        try
        {
            Runtime.Current.DataFolder.WriteBytes(PhotoPath(id), image.EncodeJpeg(Quality));
            return true;
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            // Only what IsDiskFailure accepts turns into false; another exception passes through
            // Finish, and done isn't called.
            return false;
        }
    }
}
