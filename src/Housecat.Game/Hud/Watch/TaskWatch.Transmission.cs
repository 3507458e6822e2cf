using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.Watch;

// The message from another cat that opens a phase.
public abstract partial class TaskWatch
{
    // Seconds.
    private const float ScreenChangeTime = 0.1f;
    private const float FastestLetter = 0.01f;
    private const float SlowestLetter = 0.03f;
    private const float ReadingTime = 5f;

    /// <summary>How far the text makes way for a picture.</summary>
    private const float TextRise = 0.02f;

    internal Panel _transmissionTextPanel;
    internal Panel _transmissionImagePanel;
    internal Image _transmissionImage;
    internal Label _transmissionText;
    internal Panel _personaFluffyTamsel;
    internal Panel _personaScratchyBrenvia;
    internal Panel _personaSkinnyHarbeck;
    internal Panel _personaSweetyOrmily;

    private Vector3 _transmissionTextPanelUpPosition;
    private bool _isHurried;

    [Uncalled]
    public event Action? OnTransmissionEnded;

    public bool IsTransmissionPlaying { get; private set; }

    public void PlayTransmission(QuestPhase phase)
    {
        ShowPortrait(phase.CatPersona);
        IsTransmissionPlaying = true;
        if (phase.TransmissionImage is { } picture)
        {
            _transmissionImage.Sprite = picture;
            MoveBlocks(_transmissionTextPanelUpPosition, pictureScale: 1f);
        }
        StartRoutine(Transmit(phase));
    }

    /// <summary>Shows the rest of the text at once or, when all of it is there, goes on to the tasks.</summary>
    public void HurryTransmission() => _isHurried = IsTransmissionPlaying;

    private void RecordTransmissionLayout() =>
        _transmissionTextPanelUpPosition = _transmissionTextPanel.Transform.LocalPosition + Vector3.UnitY * TextRise;

    private void ShowPortrait(CatPersona persona)
    {
        if (!Enum.IsDefined(persona))
            throw new ArgumentOutOfRangeException(nameof(persona), persona, null);

        _personaFluffyTamsel.SceneObject.SetActive(persona == CatPersona.FluffyTamsel);
        _personaScratchyBrenvia.SceneObject.SetActive(persona == CatPersona.ScratchyBrenvia);
        _personaSkinnyHarbeck.SceneObject.SetActive(persona == CatPersona.SkinnyHarbeck);
        _personaSweetyOrmily.SceneObject.SetActive(persona == CatPersona.SweetyOrmily);
    }

    private void MoveBlocks(Vector3 textPosition, float pictureScale)
    {
        _transmissionTextPanel.Transform.TweenLocalPosition(textPosition, QuickTime);
        _transmissionImagePanel.Transform.TweenScale(pictureScale, QuickTime);
    }

    /// <summary>
    /// A frame may be longer than a letter takes, and then brings several. Hurrying only brings the rest at once: it
    /// must never cost anybody the last sentence.
    /// </summary>
    private IEnumerator<Wait> Type(string text)
    {
        var (due, typed) = (Time.Now, 0);
        for (; typed < text.Length && !_isHurried; typed++)
        {
            due += Random.Range(FastestLetter, SlowestLetter);
            if (due <= Time.Now)
                continue;

            // What is still to come is there unseen, so that no word jumps to the next line while it is typed.
            _transmissionText.Text = $"{text[..typed]}<color=#00000000>{text[typed..]}</color>";
            yield return Wait.Seconds(due - Time.Now);
        }
        _transmissionText.Text = text;
        _isHurried = false;
    }

    private IEnumerator<Wait> Transmit(QuestPhase phase)
    {
        _transmissionText.Text = "";
        ChangeParentPanel(ParentPanelType.Transmission, ScreenChangeTime);
        yield return Wait.Seconds(ScreenChangeTime);

        Play(_audioEventSystem.CatMeow);
        SetPhaseNameText(phase.Name);
        var text = phase.TransmissionText;
        var typed = Time.Now + text.Length * (FastestLetter + SlowestLetter) / 2f;
        yield return Wait.For(Type(text));

        // Whoever hurried it still has as long to read it as if it had been typed.
        var read = MathF.Max(Time.Now, typed) + ReadingTime;
        yield return Wait.Until(() => _isHurried || Time.Now >= read);
        _isHurried = false;

        ChangeParentPanel(ParentPanelType.Tasks, ScreenChangeTime);
        if (phase.TransmissionImage is not null)
            MoveBlocks(Vector3.Zero, pictureScale: 0f);
        yield return Wait.Seconds(ScreenChangeTime);

        _transmissionImage.Sprite = null;
        OnTransmissionEnded?.Invoke();
        IsTransmissionPlaying = false;
    }
}
