using Housecat.Engine.Scenes;

namespace Housecat.Engine;

/// <summary>The program as the game sees it: its version, its focus and the wish to quit.</summary>
public sealed class Application
{
    private readonly Runtime _runtime;

    internal Application(Runtime runtime) => _runtime = runtime;

    public string Version => _runtime.Options.Version;

    public DateTimeOffset Now => _runtime.Options.WallClock.GetUtcNow();

    public bool HasFocus { get; private set; } = true;

    /// <summary>The window is minimised. Not the game's own pause screen.</summary>
    public bool IsPaused { get; private set; }

    public bool IsQuitRequested { get; private set; }

    /// <summary>Asks the host to stop after this frame.</summary>
    public void Quit() => IsQuitRequested = true;

    /// <summary>An empty link opens nothing. Nor does anything but a web address: the system might run it.</summary>
    public void OpenUrl(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme is "https" or "http")
            _runtime.Log.Guard(() => _runtime.Options.Browser?.Invoke(address));
        else if (link != "")
            _runtime.Log.Warning("A link was not opened because it is not a web address.");
    }

    public void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus)
            return;

        HasFocus = hasFocus;
        Announce(Hooks.FocusChanged);
    }

    public void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;

        IsPaused = isPaused;
        Announce(Hooks.AppPause);
    }

    internal void AnnounceQuit() => Announce(Hooks.Quit);

    private void Announce(Hooks hook)
    {
        using var _ = _runtime.Enter();
        _runtime.Lifecycle.Run(hook);
    }
}
