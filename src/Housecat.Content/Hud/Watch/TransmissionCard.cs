/*
 * Builds the card and leaves the watch the handles to it. Add lays a holder over the screen, puts
 * the gloom and the card into it as siblings, and stores the speakers, text and picture in fields
 * of the CatWatchPC. PopIn then animates the card alone, while the gloom is handed to the
 * TransmissionTaskScreen. At first nothing is seen, as gloom and card start at zero opacity.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Hud.Watch;

namespace Housecat.Content.Hud.Watch;

/// <summary>The speech card at the foot of the screen, on which another cat opens a phase.</summary>
internal static class TransmissionCard
{
    private const float Width = 700;
    private const float Height = 140;
    private const float TextLeft = 128;

    /// <summary>
    /// White throughout, so that the tint given in Add decides its colour.
    /// </summary>
    private static readonly Sprite Gloom = Sketch.ToSprite(
        8,
        64,
        page => page.Fill(Colour.White.WithAlpha(0), Colour.White)
    );

    public static void Add(Canvas screen, CatWatchPC watch, CardStage stage)
    {
        var holder = screen.AddPanel("Transmission").Stretched();
        var gloom = holder.AddImage(Gloom, Theme.Night.WithAlpha(0)).Between(Anchor.BottomLeft, new Vector2(1, 0.45f));
        gloom.KeepsAspect = false;
        var card = holder.AddPaper(Width, Height).AtFoot();

        // All four fill the same card and start hidden; two shown at once would overlap.
        watch._personaFluffyTamsel = AddSpeaker(card, "Fluffy Tamsel", Portraits.FluffyTamsel, Palette.PowderBlue);
        watch._personaScratchyBrenvia = AddSpeaker(card, "Scratchy Brenvia", Portraits.ScratchyBrenvia, Palette.Mint);
        watch._personaSkinnyHarbeck = AddSpeaker(card, "Skinny Harbeck", Portraits.SkinnyHarbeck, Palette.Butter);
        watch._personaSweetyOrmily = AddSpeaker(card, "Sweety Ormily", Portraits.SweetyOrmily, Palette.Lavender);

        var text = card.AddPanel("Text").Stretched(TextLeft, 26, 26, 14).AddPanel("Text block").Stretched();
        watch._transmissionTextPanel = text;
        watch._transmissionText = text.AddParagraph("", 22, Theme.Ink, 0, 0, Anchor.TopLeft).Stretched();

        // It is scaled to nothing rather than hidden, so it stays unseen until its scale is
        // raised.
        var photo = card.AddPaper(130, 130).CentredAt(Anchor.TopRight, -84, 52).Named("Picture");
        photo.Transform.Rotate(new(0, 0, -6));
        photo.Transform.LocalScale = Vector3.Zero;
        watch._transmissionImagePanel = photo.Panel;
        watch._transmissionImage = photo.AddImage(TaskIcons.Paw).Stretched(14);

        card.AddKey("Enter", 28).CentredAt(Anchor.BottomRight, -56, 0);

        // The card must lie below the holder, since the animator put on the holder finds it there
        // by name.
        PopIn.Animate(holder, card);
        watch._transmissionTaskScreen = holder.SceneObject.Add(
            new TransmissionTaskScreen
            {
                _stage = stage,
                panelRT = card.Panel,
                backgroundImage = gloom,
            }
        );
    }

    /// <summary>
    /// The disc's middle is 24 in from the card's left edge and its radius is 84, so it reaches
    /// 108, or 114 with its outline, and stays clear of the text at 128.
    /// </summary>
    private static Panel AddSpeaker(Image card, string name, Sprite portrait, Colour backdrop)
    {
        var speaker = card.AddPanel(name).Stretched().Hidden();
        var disc = speaker.AddDisc(backdrop, 168).CentredAt(Anchor.Left, 24, 12).Outlined(Theme.Paper, 6).Shadowed();
        disc.AddImage(portrait).Sized(150).At(Anchor.Centre, 0, 4);
        var tag = speaker.AddCard(Theme.Accent, Image.Round).Sized(190, 34).At(Anchor.TopLeft, TextLeft - 6, 17);
        tag.AddLine(name, 19, Theme.Ink, 170);
        return speaker;
    }
}
