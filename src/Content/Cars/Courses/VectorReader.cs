/*
 * Turns a JSON array of exactly three numbers into a vector, and lends its loop to WaymarkReader,
 * which takes more. Faults are thrown as JsonException, which CourseFile reports before it goes on
 * to the next entry.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>[x, y, z].</summary>
sealed class VectorReader : JsonConverter<Vector3>
{
    public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        Span<float> numbers = stackalloc float[3];
        int count = Read(ref reader, numbers);
        return count == 3 ? new(numbers) : throw new JsonException($"A place needs three numbers, not {count}.");
    }

    public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) => throw new NotSupportedException();

    /// <summary>
    /// Fills the span from the front and leaves the reader on the closing bracket, where a
    /// converter has to stop.
    /// </summary>
    internal static int Read(ref Utf8JsonReader reader, scoped Span<float> numbers)
    {
        if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException("A place is written in square brackets.");
        int count = 0;
        for (reader.Read(); reader.TokenType != JsonTokenType.EndArray; reader.Read(), count++)
        {
            if (reader.TokenType != JsonTokenType.Number) throw new JsonException("A place consists of numbers.");
            // Checked before storing, so a fourth number for a span of three ends here.
            if (count == numbers.Length) throw new JsonException($"A place has {numbers.Length} numbers at most.");
            numbers[count] = reader.GetSingle();
        }
        return count;
    }
}
