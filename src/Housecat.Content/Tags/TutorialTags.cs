using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Tags;

// Each goes on whatever the task of its name needs, for its hint to show.

public sealed class ClimbLessonHintTag : Component, ITag;

public sealed class FiguresLessonHintTag : Component, ITag;

public sealed class FishLessonHintTag : Component, ITag;

public sealed class JumpLessonHintTag : Component, ITag;

public sealed class LidLessonHintTag : Component, ITag;

public sealed class SleepLessonHintTag : Component, ITag;
