namespace Places.Games.Learning.QuizGame;

public enum QuizGameModeEnum { Letters, Numbers, NumbersAndLetters, LettersPictures }

public sealed class QuizGameOutputParameters : GameOutputParametersBase
{
    public QuizGameRoundOutputParameters?[] rounds = [];
    public int userRightCount, userWrongCount;
}

public sealed class QuizGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public string letter = "";
}
