using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Tags;

public sealed class ClimbLessonHintTag : Component, ITag;

public sealed class JumpLessonHintTag : Component, ITag;

public sealed class FiguresLessonHintTag : Component, ITag;

public sealed class LidLessonHintTag : Component, ITag;

public sealed class FishLessonHintTag : Component, ITag;

public sealed class SleepLessonHintTag : Component, ITag;
