/*
 * Answers a double click on a folder by showing its pictures or, if it is zipped, by asking for
 * the password. A zipped folder opens the panel and then listens for OnPasswordCorrect until the
 * panel closes or is opened again. The right password starts the unzip animation after a delay. At
 * its end the folder becomes an ordinary one, so the next double click goes straight to the
 * viewer.
 */
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Computers.Keyboards;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>A folder of pictures. A zipped one asks for its password first.</summary>
public sealed class ScreenFolder : ScreenElement
{
    /// <summary>Seconds, for the password panel to get out of the way.</summary>
    private const float UnzipDelay = 1.5f;

    internal ScreenPasswordPanel _passwordPanel;
    internal ScreenImageViewer _imageViewer;
    internal Label _folderNameText;
    internal AnimationOpenZipFolder _animationOpenZipFolder;
    internal Sprite _folderSprite;
    internal Sprite _zipSprite;
    internal Sprite[] _imageSprites = [];
    internal bool _isZipped;
    internal string _password = "";
    internal string _folderName = "";

    public override void DoubleClickAction()
    {
        if (!_isZipped)
        {
            _imageViewer.OpenViewer(_imageSprites, _folderName);
            return;
        }
        _passwordPanel.OpenPanel(_password);
        // Must come after OpenPanel, which raises OnPassPanelOpen and so removes this very
        // handler. Subscribed earlier, the folder would miss the result. That removal also keeps
        // repeated double clicks from stacking handlers.
        _passwordPanel.OnPasswordCorrect += UnblockArchive;
    }

    protected override void OnWake() => SetZipped(_isZipped);

    protected override void OnStart() => _folderNameText.Text = _folderName;

    // A panel that is opened anew may be asking for another folder's password.
    protected override void OnEnable()
    {
        _passwordPanel.OnPassPanelOpen += UnsubscribeOnPassPanelResult;
        _passwordPanel.OnPassPanelClose += UnsubscribeOnPassPanelResult;
    }

    protected override void OnDisable()
    {
        _passwordPanel.OnPassPanelOpen -= UnsubscribeOnPassPanelResult;
        _passwordPanel.OnPassPanelClose -= UnsubscribeOnPassPanelResult;
        // From here on OnPassPanelClose no longer reaches this folder, so it has to drop a pending
        // handler itself.
        UnsubscribeOnPassPanelResult(null);
    }

    private void UnsubscribeOnPassPanelResult(ScreenTextInput? field) =>
        _passwordPanel.OnPasswordCorrect -= UnblockArchive;

    private void UnblockArchive()
    {
        // By default the swap comes at 1.5 + 1.2 + 0.05 = 2.75 seconds, just as the animation
        // hides its visuals.
        var unzip = _animationOpenZipFolder;
        Tweens
            .Sequence()
            .InsertCallback(UnzipDelay, unzip.PlayOpenAnimation)
            .InsertCallback(UnzipDelay + unzip.AnimationDuration + unzip.ActiovationGap, () => SetZipped(false))
            .For(this);
    }

    private void SetZipped(bool isZipped) =>
        (_isZipped, Require<Image>().Sprite) = (isZipped, isZipped ? _zipSprite : _folderSprite);
}
