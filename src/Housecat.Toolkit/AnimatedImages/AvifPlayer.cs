using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>Plays an animated AVIF image into a texture, decoding on another thread. Frame 0 is never shown.</summary>
public sealed class AvifPlayer : Behaviour
{
    /// <summary>How many physics steps the image's clock moves in a frame, however long the frame really is.</summary>
    private const int StepsPerFrame = 4;

    /// <summary>Reads <see cref="dataFolderPath"/>, beside the program, in place of the asset.</summary>
    internal bool loadFromDataFolder;
    internal AvifMediaAsset? avifMediaAsset;
    internal string dataFolderPath = "";
    internal bool loopPlayback;
    internal bool playOnStart;
    internal AvifCodecChoice codec;
    internal int decodingMaxThreads = 2;

    /// <summary>A texture to decode into. A new one takes its place unless it is an image of the right size.</summary>
    internal Texture? sharedTexture;

    private readonly AvifDecoder _decoder = new();
    private DecodeNextFrameJob? _job;
    private JobHandle _handle;
    private bool _jobCompleted = true;
    private int _imageCount;
    private float _tickStep;
    private float _currentTick;
    private int _currentFrame;

    /// <summary>Whether this system has a decoder. Without one, only drawings play.</summary>
    public static bool CanDecode => LibAVIF.Layout != AvifLayout.Unknown;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds, by the image's own clock.</summary>
    public float Duration { get; private set; }

    /// <summary>Null until it has woken, and when the image cannot be played.</summary>
    public ImageTexture? OutputTexture { get; private set; }

    [NotCloned]
    public float CurrentTime
    {
        get => _currentFrame == 0 ? 0 : _tickStep * _currentFrame;
        set => _currentFrame = _tickStep > 0 ? (int)(value / _tickStep) : 0;
    }

    public void Play() => IsPlaying = true;

    public void Pause() => IsPlaying = false;

    public void Restart() => _currentFrame = 0;

    protected override void OnWake()
    {
        if (OpenFrames() is not { } frames)
            return;

        sharedTexture = OutputTexture = ChooseTexture(frames);
        (_imageCount, Duration) = (frames.ImageCount, frames.Duration);
        _tickStep = Duration / (_imageCount - 1);
        _job = new DecodeNextFrameJob(frames, OutputTexture);
    }

    protected override void OnStart() => IsPlaying |= playOnStart;

    protected override void OnPhysicsStep()
    {
        if (_jobCompleted || !_handle.IsDone)
            return;

        _jobCompleted = true;
        _handle.Complete();
        OutputTexture!.Apply();
    }

    protected override void OnFrameEnd()
    {
        _currentTick += Time.FixedDeltaTime * StepsPerFrame;
        if (_job is null || !IsPlaying || !_jobCompleted || !(_currentTick > _tickStep))
            return;

        if (loopPlayback && (_job.Result == AvifResult.NoImagesRemaining || _currentFrame >= _imageCount))
            _currentFrame = 0;
        (_currentTick, _jobCompleted) = (0, false);
        _job.Frame = ++_currentFrame;
        _handle = Jobs.Schedule(_job);
    }

    protected override void OnDestroy()
    {
        _handle.Complete();
        _decoder.Dispose();
    }

    private IFrameSource? OpenFrames()
    {
        if (!loadFromDataFolder && avifMediaAsset?.Drawing is { } drawing)
            return drawing;
        if (_decoder.Open(ReadFile(), codec, decodingMaxThreads) is not { } failure)
            return _decoder;

        LogError(failure);
        return null;
    }

    /// <summary>Empty when there is nothing to read, which the decoder then reports.</summary>
    private byte[] ReadFile()
    {
        if (!loadFromDataFolder)
            return avifMediaAsset?.data ?? [];

        try
        {
            return new DataFolder(AppContext.BaseDirectory).ReadBytes(dataFolderPath) ?? [];
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            return [];
        }
    }

    private ImageTexture ChooseTexture(IFrameSource frames)
    {
        const string Fallback = "Fallback to creating new texture instance.";
        if (sharedTexture is ImageTexture { Format: TextureFormat.Rgba8 } shared)
        {
            if (shared.Width == frames.Width && shared.Height == frames.Height)
                return shared;
            LogError($"Provided shared texture resolution must be equal to video resolution. {Fallback}");
        }
        else if (sharedTexture is not null)
            LogError($"Provided shared texture must be readable. {Fallback}");

        return new ImageTexture(frames.Width, frames.Height) { Wrap = TextureWrap.Clamp };
    }

    private void LogError(string message) =>
        Log.Error($"[AvifPlayer][{(loadFromDataFolder ? dataFolderPath : avifMediaAsset?.Name)}] {message}");
}
