/*
 * Packs 70 pages of 1,048,576 equal characters into less than 1 MiB and expects the reader to
 * refuse them with InvalidDataException.
 */
using ContentFormat;

namespace Zephra.Tests;

public sealed class LanguageFileTests
{
    [Fact]
    public void A_short_file_that_unpacks_to_an_endless_one_is_refused()
    {
        var page = new string('x', 1 << 20);
        var file = LanguageFile.Write(Enumerable.Range(0, 70).Select(number => KeyValuePair.Create($"{number}", page)));

        Assert.InRange(file.Length, 1, 1 << 20);
        Assert.Throws<InvalidDataException>(() => LanguageFile.Read(file));
    }
}
