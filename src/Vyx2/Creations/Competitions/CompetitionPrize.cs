using Engine.Text;
using Vyx2.Assets;
using Zephra.Creations;
using Zephra.Rewards;

namespace Vyx2.Creations;

/// <summary>Describes for which competition, place and creation a reward was given.</summary>
/// <param name="Honour">The place and the competition's theme, as the player reads them.</param>
/// <param name="Work">The title of the creation that won, as the player reads it.</param>
public sealed record CompetitionPrize(string Honour, string Work)
{
    private const char BeforePlace = '/';

    /// <summary>Returns null if the reward names no competition, or if the creation no longer exists.</summary>
    public static async Task<CompetitionPrize?> Find(IProgressionChildren reward, CancellationToken token)
    {
        if (reward is not { ContentId: { } workId, SubType: { } subType } || subType.Split(BeforePlace) is not [var id, var place])
            return null;

        var texts = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
        await texts.LoadData(VYX2LocalizationSource.Marketing, token);
        var competition = await ServiceLocator.GetInstance<ICompetitionController>().GetCompetition(id, token);
        var work = await UgcManager.GetUgcInfo(workId, token);
        return competition?.Title is { } title && work?.Title is { } name && texts.TryGetValue(VYX2LocalizationSource.Marketing, title, out var theme)
            ? new CompetitionPrize(Translate("VYX2_COMPETITION_PRIZE", place, theme), Translate("VYX2_COMPETITION_PRIZE_WORK", RichText.Escape(name)))
            : null;
    }

    private static string Translate(string key, params object?[] arguments) => Managers.LocalizationManager.Translate(key, arguments);
}
