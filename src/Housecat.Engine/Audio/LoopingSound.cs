using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>
/// A loop that follows an object. Both calls are safe to repeat every frame; it also ends when the object is destroyed.
/// </summary>
public sealed class LoopingSound
{
    /// <summary>Dead while the loop is off.</summary>
    public SoundInstance Instance { get; private set; }

    public bool IsPlaying => Instance.IsValid;

    /// <summary>Starts the loop unless it is already on, and sets where it is and how loud.</summary>
    public void Play(SoundEvent sound, Transform source, float volume = 1f)
    {
        var isNew = !IsPlaying;
        if (isNew)
            Instance = source.SceneObject.Runtime.Audio.CreateInstance(sound);

        Instance.Follow(source);
        Instance.SetVolume(volume);
        if (isNew)
            Instance.Start();
    }

    public void SetVolume(float volume) => Instance.SetVolume(volume);

    /// <summary>Ends the loop with its fade-out. It can be played again straight away.</summary>
    public void FadeOut()
    {
        Instance.FadeOut();
        LetGo();
    }

    /// <summary>Ends the loop at once.</summary>
    public void Stop()
    {
        Instance.Stop();
        LetGo();
    }

    private void LetGo()
    {
        Instance.Release();
        Instance = default;
    }
}
