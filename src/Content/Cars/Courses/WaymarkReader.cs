/*
 * Reads a waymark from three to five numbers through the loop of VectorReader, which refuses a
 * sixth.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>[x, y, z, heading, width]: the last two may be missing.</summary>
sealed class WaymarkReader : JsonConverter<Waymark>
{
    public override Waymark Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        Span<float> numbers = stackalloc float[5];
        int count = VectorReader.Read(ref reader, numbers);
        if (count < 3) throw new JsonException($"A place needs three numbers, not {count}.");
        // The vector takes the first three. The others go by position, so a width can't be given
        // without a heading.
        return new(new(numbers), numbers[3], numbers[4]);
    }

    public override void Write(Utf8JsonWriter writer, Waymark value, JsonSerializerOptions options) => throw new NotSupportedException();
}
