/*
 * Checks for a network once in OnInitialize, then logs and raises events for what it finds. The
 * internet check has to come first, because the database counts as ready only if the internet flag
 * is set; no database is contacted. Loading and saving only write a log line, and only once the
 * database counts as ready.
 */
using System.Net.NetworkInformation;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Unused.Spare;

/// <summary>Notes at start-up whether a network is there. It stores nothing and sends nothing.</summary>
public sealed class NetworkDatabaseService : Component, IGlobalInitializable
{
    /// <summary>
    /// CheckInternet asks this, so a replacement has to be set before OnInitialize runs.
    /// </summary>
    internal Func<bool> _isReachable = HasNetwork;

    public event Action? OnInternetConnectionLost;

    public event Action? OnInternetConnectionReady;

    // The database is never found lost: there is only the check at start-up.
#pragma warning disable CS0067
    public event Action? OnDatabaseConnectionLost;
#pragma warning restore CS0067

    public event Action? OnDatabaseConnectionReady;

    public bool IsInternetConnectionReady { get; private set; }

    public bool IsDatabaseReady { get; private set; }

    public void OnInitialize()
    {
        // Clearing both flags lets a repeated call check afresh and raise the ready events again.
        IsInternetConnectionReady = IsDatabaseReady = false;
        CheckInternet();
        CheckDatabase();
    }

    public TRecord TryLoadFromDatabase<TRecord>(TRecord record)
    {
        if (IsDatabaseReady)
            Report("Data loaded from database");
        // The caller gets back the record that it passed in, whether or not the database is ready.
        return record;
    }

    public void TrySaveToDatabase<TRecord>(TRecord record)
    {
        if (IsDatabaseReady)
            Report("Data saved to database");
    }

    private static bool HasNetwork()
    {
        try
        {
            // True means that some network interface is up, which doesn't prove that the internet
            // can be reached.
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            return false;
        }
    }

    private void CheckInternet()
    {
        var isReachable = _isReachable();
        // The flag has just been cleared, so an absent network compares false with false and
        // returns with no log line or event.
        if (isReachable == IsInternetConnectionReady)
            return;

        IsInternetConnectionReady = isReachable;
        Report(isReachable ? "INTERNET connection ready" : "INTERNET connection lost");
        (isReachable ? OnInternetConnectionReady : OnInternetConnectionLost)?.Invoke();
    }

    private void CheckDatabase()
    {
        if (!IsInternetConnectionReady || IsDatabaseReady)
            return;

        IsDatabaseReady = true;
        Report("DATABASE connection ready");
        OnDatabaseConnectionReady?.Invoke();
    }

    private void Report(string message) => Log.Info($"<color=#0083FF>[NETWORK DATABASE SERVICE] {message}</color>");
}
