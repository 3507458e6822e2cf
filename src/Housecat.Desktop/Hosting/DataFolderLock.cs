namespace Housecat.Desktop.Hosting;

/// <summary>Keeps a second copy of the game out of a data folder. The system lets go of it if we crash.</summary>
internal static class DataFolderLock
{
    private const string FileName = "running.lock";
    private const int WouldBlockOnLinux = 11;
    private const int WouldBlockOnMac = 35;
    private const int SharingViolationOnWindows = unchecked((int)0x80070020);

    /// <summary>Null when the folder cannot be written: there is no save to protect then, and play goes on.</summary>
    /// <exception cref="HostException">Another copy holds the folder.</exception>
    public static IDisposable? Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return File.Open(
                Path.Combine(folder, FileName),
                FileMode.OpenOrCreate,
                FileAccess.ReadWrite,
                FileShare.None
            );
        }
        catch (IOException failure)
            when (failure.HResult is WouldBlockOnLinux or WouldBlockOnMac or SharingViolationOnWindows)
        {
            throw new HostException($"the game is already running with the data folder {folder}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
