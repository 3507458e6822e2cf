/*
 * Checks how `PhotoSaver` numbers its files and how it reports success or failure through its
 * callback. The photo count is static, so the first test sets it before saving.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Unused.Spare;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class PhotoSaverTests
{
    [Fact]
    public void Saved_photos_cycle_through_twelve_files_and_a_bad_texture_uses_up_none()
    {
        using var test = new TestRuntime();
        var (results, photo) = (new List<bool>(), new RenderTexture(8, 8));
        test.Runtime.Graphics.Commands.Clear(photo, new Colour(1, 0, 0, 1));
        // 11 is the last of the slots 0 to 11, so a single successful save must wrap the count to
        // 0.
        PhotoSaver.SetPhotoCount(11);

        // The null texture reports false at once and leaves the count alone; the real photo
        // therefore still lands in slot 11, where it is loaded from below.
        PhotoSaver.SaveTextureToFile(null, asynchronous: false, results.Add);
        PhotoSaver.SaveTextureToFile(photo, asynchronous: true, results.Add);
        Assert.Equal([false], results);
        test.RunFrames(3);

        Assert.Equal([false, true], results);
        Assert.Equal(0, PhotoSaver.GetPhotoCount());
        Assert.Equal(1, PhotoSaver.LoadPhoto(11)!.GetPixel(4, 4).R, 0.02f);
    }

    [Fact]
    public void A_photo_that_cannot_be_written_is_reported_as_failed()
    {
        var folder = Directory.CreateTempSubdirectory();
        // A plain file with the folder's name stops a directory of that name from being created,
        // which makes the write fail.
        File.WriteAllText(Path.Combine(folder.FullName, PhotoSaver.FOLDER_NAME), "In the folder's way.");
        bool? result = null;

        // The runtime is disposed before its data folder is deleted. `result` begins as null, and
        // `Assert.False` rejects null, so a callback that never came would fail too.
        using (new TestRuntime(new RuntimeOptions { DataFolder = folder.FullName }))
            PhotoSaver.SaveTextureToFile(ImageTexture.White, asynchronous: false, isSaved => result = isSaved);

        folder.Delete(recursive: true);
        Assert.False(result);
    }
}
