/*
 * Accepts the quest directly, without an offer, because isWanted is true.
 */
using Vyx2.Quests;

namespace Vyx2.Hud;

public sealed class StartMovieQuestCommand() : StartIntroQuestCommand(IntroQuestId.intro_quest_2022_create_offline, isWanted: true);
