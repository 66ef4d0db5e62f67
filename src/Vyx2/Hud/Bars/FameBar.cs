using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Shows the player's level and his progress to the next one, and celebrates when he reaches it.</summary>
public sealed class FameBar
{
    private const int None = -1;
    private const float EmptyFill = 0.1f;

    private const string Fame = "5cb9524b-6feb-4101-97de-ed4e781434fe";
    private const string Level = "eaf5520e-fe77-424f-a32b-08942b1f35f5";
    private const string Fill = "2d8ca267-7aac-411a-9fc6-79323074edc9";
    private const string FameBarContainer = "1740ad2f-0bc5-40ef-9c96-4e2e9ac19d9d";
    private const string Star = "2b954b6b-cb62-4145-a4d1-efe157e5128a";

    private readonly TextUI fameText;
    private readonly TextUI levelText;
    private readonly Image fill;
    private readonly Transform bar;
    private readonly Transform star;
    private long prevFame = None;
    private int prevLevel = None;

    /// <summary>The last level for which the player was congratulated; -1 if it is not known yet.</summary>
    private int celebratedLevel = None;
    private Sequence? levelingUp;

    public FameBar(UILoadable screen)
    {
        fameText = screen.Part<TextUI>(Fame);
        levelText = screen.Part<TextUI>(Level);
        fill = screen.Part<ImageUI>(Fill).Image;
        bar = screen.Part(FameBarContainer).Transform;
        star = screen.Part(Star).Transform;
        fill.Type = ImageType.Filled;
        fill.FillMethod = FillMethod.Horizontal;
        fill.FillOrigin = 0;
    }

    public float FillAmount => fill.FillAmount;

    /// <summary>Whether the animation for a new level is running.</summary>
    public bool IsLevelingUp => levelingUp is not null;

    private static ExperienceData? Data => DataModels.Get<Experience>().ExperienceData;

    private static VYX2ProfileAttributes? Attributes => MyProfile.Instance.Attributes;

    /// <summary>The player may have been congratulated on another machine.</summary>
    private int LastCelebrated => Math.Max(celebratedLevel, Attributes?.CelebratedLevel ?? None);

    private static List<ExperienceLevelData> Schema => DataModels.Get<ExperienceLevels>().LevelSchema;

    public void UpdateFame()
    {
        // The news of a new level may have been lost with the line.
        if (prevLevel != None && prevLevel < Data?.Level)
            UpdateLevel();
        if (Data is not { } data || levelingUp is not null || data.Xp == prevFame)
            return;

        if (data.Level >= Schema.Count)
        {
            fameText.SetText(FormattingUtility.GetFormattedNumber(data.Xp));
            return;
        }

        var (current, next) = (data.Level > 0 ? Schema[data.Level - 1].XPRequirement : 0, Schema[data.Level].XPRequirement);
        fameText.SetText($"{FormattingUtility.GetFormattedNumber(data.Xp - current)} / {FormattingUtility.GetFormattedNumber(next - current)}");
        App.Tweens.Kill(fill);
        fill.TweenFill(TargetFill(data), 0.8f).SetEase(Ease.OutBounce);
        prevFame = data.Xp;
    }

    public void UpdateLevel()
    {
        if (Data is not { } data)
            return;

        Current.Profile?.Level = data.Level;
        App.Tweens.Kill(fill);

        if (celebratedLevel == None)
            RememberCelebration(UnaskedPopups.AreWanted && Attributes is { CelebratedLevel: > 0 and var known } ? Math.Min(known, data.Level) : data.Level);
        if (prevLevel < data.Level && LastCelebrated < data.Level)
            HandleLevelUp(data.Level, TargetFill(data));
        else if (prevLevel != data.Level)
            Show(data.Level, TargetFill(data));

        prevLevel = data.Level;
    }

    /// <summary>Shows what has changed while the bar was hidden during a game. The new level is celebrated later, in a room.</summary>
    public void CatchUp()
    {
        if (prevLevel != None || Data is not { } data || Schema.Count == 0)
            return;

        Show(data.Level, TargetFill(data));
        UpdateFame();
    }

    /// <summary>Shows the player's whole fame instead of his progress to the next level.</summary>
    public void ShowTotal(float? fillAmount)
    {
        if (Data is not { } data)
            return;

        fameText.SetText(FormattingUtility.GetFormattedNumber(data.Xp));
        Show(data.Level, fillAmount ?? fill.FillAmount);
    }

    /// <summary>
    /// Stops the animation because the bar is hidden. Levels that the player reaches meanwhile are celebrated when the bar is shown
    /// again.
    /// </summary>
    public void Rest()
    {
        EndLevelUp();
        (prevFame, prevLevel) = (None, None);
    }

    /// <summary>Forgets all levels when another player signs in, since his level must not be celebrated as new.</summary>
    public void Forget()
    {
        Rest();
        celebratedLevel = None;
    }

    /// <summary>How far the bar is filled. After the last level it stays full.</summary>
    private static float TargetFill(ExperienceData data) => data.Level >= Schema.Count
        ? 1f
        : EmptyFill + (1f - EmptyFill) * (data.Xp - data.CurrentLevelXpMin) / Math.Max(data.CurrentLevelXpMax - data.CurrentLevelXpMin, 1);

    private void Show(int level, float amount)
    {
        fill.FillAmount = amount;
        levelText.SetText(level.ToString());
    }

    private Task Celebrate()
    {
        return ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Level, _ => Task.FromResult(Data?.Level > LastCelebrated), Congratulate);

        async Task Congratulate(CancellationToken token)
        {
            var level = Data!.Level;
            await LevelUpPopup.Open(LastCelebrated).UntilClosed(token);
            RememberCelebration(level);
        }
    }

    /// <summary>
    /// Stores the level for which the player was congratulated. It is kept for the next start too, because he may leave the game
    /// before a new level is celebrated.
    /// </summary>
    private void RememberCelebration(int level)
    {
        celebratedLevel = level;
        if (Attributes is not { } attributes || attributes.CelebratedLevel == level)
            return;

        attributes.CelebratedLevel = level;
        MyProfile.Instance.SaveProfileAttributes();
    }

    private void EndLevelUp()
    {
        levelingUp?.Complete(callbacks: false);
        levelingUp = null;
    }

    private void HandleLevelUp(int level, float target)
    {
        EndLevelUp();
        levelingUp = new Sequence()
            .Append(fill.TweenFill(1f, 2f).SetEase(Ease.InSine))
            .Join(bar.ShakePosition(2f, strength: 3f, vibrato: 50, fadesOut: false))
            .AppendCallback(() => levelText.SetText(level.ToString()))
            .Append(bar.ShakePosition(1f, strength: 10f, vibrato: 40))
            .Join(fill.TweenFill(target, 0.1f).SetEase(Ease.Linear))
            .Join(star.PunchScale(new Vector3(1.2f), 0.5f, vibrato: 4))
            .AppendCallback(LevelingUpAnimationComplete);
    }

    private void LevelingUpAnimationComplete()
    {
        levelingUp = null;
        UpdateFame();
        Celebrate().Detach("A new level was not celebrated");
    }
}
