using Vyx2.UI;

namespace Plays;

public sealed class NoticePlays
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_untouched_room_is_calm(bool onPhone)
    {
        using var town = new Town();
        var anna = town.Registered("Anna", onPhone: onPhone).Finds(() => Notices.IsCalm);
        foreach (var (label, room) in new[] { ("Beach", "basic_beach"), ("Forest", "basic_forest"), ("Isle", "star_gulf_isle") })
            anna.Clicks("World Map").Clicks(label).StandsIn(room).Finds(() => Notices.IsCalm);
        anna.MovesIn("Cosy").Clicks("Done").SavesHome("Cat house").StandsAtHome().Finds(() => Notices.IsCalm);
    }
}
