namespace Game.GlobalComponent.Qwest;

/// <summary>What one can be sent to fetch.</summary>
public enum QwestPickupType
{
    Phone, Drug, Alcohol, Ball, Book, CameraItem, Case, Cigars, CrossItem, DocumentsFolder, Dynamics, FlashCard, Hamster, KeyCard, Nipple, Note_book,
    Paper,
}
