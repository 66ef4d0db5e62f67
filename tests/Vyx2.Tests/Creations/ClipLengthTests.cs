/*
 * Checks which step ClipDurationPopup.FindClosestStep picks for a length: 8.9 goes down to 8, but
 * 0.11 goes up to 0.5.
 */
using Vyx2.Creations;

namespace Vyx2.Tests.Creations;

public sealed class ClipLengthTests
{
    [Theory]
    [InlineData(3f, 3f)]
    [InlineData(2.4f, 2f)]
    [InlineData(0.1f, 0.1f)]
    [InlineData(0.11f, 0.5f)]
    [InlineData(8.9f, 8f)]
    [InlineData(9f, 9f)]
    public void The_steps_go_on_from_the_one_next_to_the_length(float length, float step) => Assert.Equal(step, ClipDurationPopup.FindClosestStep(length).Value);
}
