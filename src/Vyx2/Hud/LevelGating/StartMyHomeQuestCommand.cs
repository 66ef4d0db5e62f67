/*
 * Offers the quest through a flow event, as isWanted stays false.
 */
using Vyx2.Quests;

namespace Vyx2.Hud;

public sealed class StartMyHomeQuestCommand() : StartIntroQuestCommand(IntroQuestId.intro_quest_2022_myhome_offline);
