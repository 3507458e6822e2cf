/*
 * Lends the screen to a hidden camera while the player stands in the area and faces the way the
 * scope does. Area events only remember or forget the player's transform; OnFrame then compares
 * directions and passes the result to ShowScope. Leaving the area closes the scope directly,
 * because OnFrame does nothing without a player. The camera draws into _renderTexture, which the
 * fader puts on the screen.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Doors;

/// <summary>A peephole: while the cat stands at it and looks through, the screen shows the camera behind it.</summary>
public sealed class ViewScope : AreaListener
{
    /// <summary>Degrees.</summary>
    private const float WidestLookAngle = 20f;

    private const float SwitchSeconds = 0.2f;

    internal RenderTexture _renderTexture;

    private Camera _camera;
    private DistanceCheckArea _distanceCheckArea;
    private Fader _fader;
    private Transform? _playerTransform;

    public bool IsViewScopeActive { get; private set; }

    [Uncalled]
    public bool IsPlayerInArea => _playerTransform is not null;

    public bool IsAngleViewCorrect { get; private set; }

    protected override void OnWake()
    {
        _camera = GetInChildren<Camera>()!;
        _distanceCheckArea = Require<DistanceCheckArea>();
        _fader = Scene.Require<Fader>();
    }

    protected override void OnStart()
    {
        _camera.Target = _renderTexture;
        _camera.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (_playerTransform is null)
            return;

        // Compares facing only, not position: a player turned 15 degrees away from the scope's
        // forward axis sees through it, one turned 20 or more does not.
        IsAngleViewCorrect = Vector3.Angle(Transform.Forward, _playerTransform.Forward) < WidestLookAngle;
        ShowScope(IsAngleViewCorrect);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != _distanceCheckArea || !Carries(agent, SurfaceType.Player))
            return;

        _playerTransform = entered ? agent.Transform : null;
        if (!entered)
            ShowScope(false);
    }

    private void ShowScope(bool isShown)
    {
        // OnFrame calls this each frame, so without this check the fade would be started again
        // every time.
        if (isShown == IsViewScopeActive)
            return;

        IsViewScopeActive = _camera.Enabled = isShown;
        if (isShown)
        {
            _fader.SetRenderTextureToViewScope(_renderTexture);
            _fader.FadeToViewScope(SwitchSeconds);
        }
        else
            _fader.FadeToRegularView(SwitchSeconds);
    }
}
