/*
 * Checks the limits at which MemoryUsageCalculator refuses another sticker.
 */
using Vyx2.Creations;

namespace Vyx2.Tests.Creations;

public sealed class PageBudgetTests
{
    [Theory]
    [InlineData(10, 100, true)]
    [InlineData(10, 101, false)]
    [InlineData(11, 0, false)]
    public void A_sticker_fits_while_avatars_and_stickers_leave_room(int avatars, int stickers, bool fits)
    {
        var budget = new MemoryUsageCalculator();
        for (var i = 0; i < avatars; i++)
            budget.ElementAdded(new AvatarElementModel());
        // Counting from 1 leaves out the sticker that is asked about: for 100, 99 are added and
        // the 100th still fits.
        for (var i = 1; i < stickers; i++)
            budget.ElementAdded(Sticker);

        Assert.Equal(fits, budget.CanAddElement(Sticker));
    }

    private static SpriteElementModel Sticker => new(UGCElementType.Sprite);
}
