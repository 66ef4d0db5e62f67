using System.Globalization;
using Zephra.Assets;

namespace Vyx2.Core;

/// <summary>Formats dates and countdowns, for creations and offers.</summary>
public sealed class TimeFormatter
{
    public string HowLongAgo(DateTime time) => HowLongAgo(time, CurrentServerTime.LocalNow);

    /// <summary>Returns "today", "yesterday" or the number of days. Calendar days count, not periods of 24 hours.</summary>
    public string HowLongAgo(DateTime time, DateTime currentTime)
    {
        var texts = ServiceLocator.GetInstance<ILocalizationManager>();
        return TimeUtility.CalendarDaysDifference(time, currentTime) switch
        {
            < 1 => texts.Translate("VYX2_UGC_TIMESTAMP_TODAY"),
            1 => texts.Translate("VYX2_UGC_TIMESTAMP_YESTERDAY"),
            var days => texts.Translate("VYX2_UGC_TIMESTAMP_DAYSAGO").Replace("{0}", days.ToString(CultureInfo.InvariantCulture)),
        };
    }

    /// <summary>Formats a number with leading zeros and digits of equal width, so that a countdown does not move sideways.</summary>
    public string PadZeroesAndMonoSpace(int value, int nbPadding, float emWidth)
    {
        var digits = value.ToString("D" + nbPadding, CultureInfo.InvariantCulture);
        return string.Create(CultureInfo.InvariantCulture, $"<mspace={emWidth}em>{digits}</mspace>");
    }
}
